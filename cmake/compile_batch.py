#!/usr/bin/env python3
"""compile_batch.py COMPILER ARGUMENT...: stands before the compiler in a build that reads several sources as one.
Private names may clash there that don't otherwise; the halves of such a batch are compiled apart, and joined."""
import os
import pathlib
import subprocess
import sys


def compile_batch(compiler, includes, output):
    """Leaves the object and, beside it, the list of what was read for it."""
    batch = pathlib.Path(f"{output}.cxx")
    batch.write_text("\n".join(includes) + "\n")
    command = [*compiler, "-MF", f"{output}.d", "-o", output, "-c", batch]
    if len(includes) == 1:
        if failed := subprocess.run(command).returncode:
            sys.exit(failed)
    elif subprocess.run([*command, "-Wfatal-errors"], stderr=subprocess.DEVNULL).returncode:
        compile_halves(compiler, includes, output)


def compile_halves(compiler, includes, output):
    middle = len(includes) // 2
    halves = [f"{output}.1", f"{output}.2"]
    compile_batch(compiler, includes[:middle], halves[0])
    compile_batch(compiler, includes[middle:], halves[1])
    subprocess.run(["ld", "-r", "-o", output, *halves], check=True)
    pathlib.Path(f"{output}.d").write_text("".join(pathlib.Path(f"{half}.d").read_text() for half in halves))


def main(command):
    source = pathlib.Path(command[-1])
    if not source.name.startswith("unity_"):
        os.execvp(command[0], command)
    includes = [line for line in source.read_text().splitlines() if line.startswith("#include")]
    compile_batch(command[:command.index("-MF")], includes, command[command.index("-o") + 1])


if __name__ == "__main__":
    main(sys.argv[1:])
