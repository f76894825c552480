#!/usr/bin/env bash
# Installs what the build needs and is missing, then configures and builds: build.sh FOLDER TARGETS... -- OPTIONS...
# All it says goes to standard error.
set -euo pipefail
exec 1>&2
cd "$(dirname "$0")"

folder=build/$1
shift
targets=()
while (($#)) && [[ $1 != -- ]]; do
    targets+=("$1")
    shift
done
(($#)) && shift

missing=$(comm -23 <(sort packages.txt) \
    <(dpkg-query -W -f '${db:Status-Abbrev}${Package}\n' 2>/dev/null | sed -n 's/^ii //p' | sort -u))
if [[ -n $missing ]]; then
    as_root=$([[ $EUID == 0 ]] || echo sudo)
    echo "Installing" $missing
    $as_root apt-get update -qq
    DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y -qq --no-install-recommends $missing
fi

[[ -f $folder/build.ninja ]] || cmake -S . -B "$folder" -G Ninja "$@"
ninja -C "$folder" "${targets[@]}"
