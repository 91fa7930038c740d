#!/usr/bin/env bash
# photograph.sh PICTURE PROGRAM...: runs a program, takes a picture of its window once it shows something, and asks it to end.
set -uo pipefail
picture=$1
shift

# Asked for a window that has gone meanwhile, import would wait for ever.
shoot() { timeout 10 import -silent -window Cellora "$picture"; }

timeout -k 20 300 "$@" & # so that nobody waits for ever for one that hangs
program=$!
for _ in $(seq 100); do
    sleep 0.2
    # Asked for a window that is still hidden, import waits for ever and holds up the whole screen.
    xdotool search --onlyvisible --name Cellora >/dev/null 2>&1 && shoot && shown=yes && break
    kill -0 "$program" 2>/dev/null || break
done
if [ -n "${shown:-}" ]; then
    sleep 1 # what moves at the start has settled by then
    shoot
fi
kill "$program" 2>/dev/null
wait "$program"
status=$?
[ -n "${shown:-}" ] || { echo "The window never appeared." >&2; exit 1; }
exit $status
