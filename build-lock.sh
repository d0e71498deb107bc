# Sourced from the root by whatever builds there, because all builds share their folders. Takes the lock that lets one
# build run at a time, and clears up after one that broke off. Source it in a subshell, which keeps the lock until the
# build ends, also when the script around it is killed. Call end_build there when the build has succeeded.
published=src/Vorlet/bin/published
build_begun=$published/build.begun

mkdir -p "$published"
exec 9> "$published/play.lock"
if command -v flock > /dev/null && ! flock -n 9; then
  echo "Vorlet is already being built. Waiting for that." >&2
  flock 9 || true # not every network drive knows locks
fi

if [ -f "$build_begun" ]; then
  # .NET would take half a file for a new one. So what the broken build has written goes, or must look old where a game or
  # a server may be running from it.
  find src tools tests -path '*/obj/*' -type f -newer "$build_begun" -delete
  find src tools tests -path '*/bin/*' -type f -newer "$build_begun" -exec touch -t 197001020000 {} +
fi
touch "$build_begun"

end_build() { rm -f "$build_begun"; } # without flock, another build may have removed it
