#!/usr/bin/env python3
"""compile_batch.py COMPILER ARGUMENT...: calls the compiler in a build that reads several sources as one. Where private
names of two sources clash, these are compiled apart, and their objects are joined."""
import os
import pathlib
import re
import subprocess
import sys


def tell_apart(sources, batch, errors):
    """Divides a batch, which includes one source a line, by the compiler's errors: into sources that can be read as
    one, and the others."""
    clashing = {int(line) for line in re.findall(rf"^In file included from {re.escape(str(batch))}:(\d+)", errors, re.M)}
    together = [source for line, source in enumerate(sources, 1) if line == 1 or line not in clashing]
    others = [source for source in sources if source not in together]
    return (together, others) if others else (sources[:1], sources[1:])


def compile_batch(compiler, includes, output):
    """Makes the object and, beside it, the list of the files that were read for it."""
    batch = pathlib.Path(f"{output}.cxx")
    batch.write_text("\n".join(includes) + "\n")
    command = [*compiler, "-MF", f"{output}.d", "-o", output, "-c", batch]
    if len(includes) == 1:
        if failed := subprocess.run(command).returncode:
            sys.exit(failed)
        return
    done = subprocess.run([*command, "-ferror-limit=0"], stderr=subprocess.PIPE, text=True)
    if done.returncode:
        compile_apart(compiler, tell_apart(includes, batch, done.stderr), output)


def compile_apart(compiler, parts, output):
    objects = [f"{output}.{number}" for number, _ in enumerate(parts, 1)]
    for includes, part in zip(parts, objects):
        compile_batch(compiler, includes, part)
    subprocess.run(["ld", "-r", "-o", output, *objects], check=True)
    pathlib.Path(f"{output}.d").write_text("".join(pathlib.Path(f"{part}.d").read_text() for part in objects))


def main(command):
    source = pathlib.Path(command[-1])
    if not source.name.startswith("unity_"):
        os.execvp(command[0], command)
    includes = [line for line in source.read_text().splitlines() if line.startswith("#include")]
    compile_batch(command[:command.index("-MF")], includes, command[command.index("-o") + 1])


if __name__ == "__main__":
    main(sys.argv[1:])
