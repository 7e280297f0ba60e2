#!/usr/bin/env python3
"""speak.py TEXT RESULT.ogg [VOICE]: a clear, friendly voice that says it; a bar in the text is a pause.

English is spoken by flite, other languages by the named voice of espeak-ng."""
import array
import pathlib
import re
import subprocess
import sys
import tempfile
import wave

VOICE = "slt"
SHORT_PACE, LONG_PACE = 1.3, 1.25  # up to two words, and more; 1 is the voice's own, more is slower
PAUSE = 0.35  # seconds at a bar
LOUDNESS = -19  # LUFS, heard from both speakers
SHINE = "highpass=f=80,treble=g=6:f=3000,aresample=48000"
RATE = 16000  # what the voice speaks at


def without_silence(samples):
    quiet = max(map(abs, samples)) / 120
    heard = [i for i, sample in enumerate(samples) if abs(sample) > quiet]
    margin = RATE * 30 // 1000
    return samples[max(heard[0] - margin, 0):heard[-1] + margin]


def fade_ends(samples):
    fade = RATE * 20 // 1000
    for i in range(fade):
        samples[i] = samples[i] * i // fade
        samples[-1 - i] = samples[-1 - i] * i // fade
    return samples


def say_in_english(text, file):
    text = "A." if text == "A!" else text  # else it may be read as the article
    pace = SHORT_PACE if text.count(" ") < 2 else LONG_PACE
    subprocess.run(["flite", "-voice", VOICE, "--setf", f"duration_stretch={pace}", "-t", text, "-o", file],
                   check=True)


def say_abroad(text, voice, file):
    raw = file.with_name("raw.wav")
    subprocess.run(["espeak-ng", "-v", voice, "-s", "135", "-p", "62", "-w", raw, text], check=True)
    subprocess.run(["ffmpeg", "-v", "error", "-y", "-i", raw, "-ar", str(RATE), file], check=True)


def speak(text, voice, folder):
    file = folder / "piece.wav"
    say_abroad(text, voice, file) if voice else say_in_english(text, file)
    with wave.open(str(file)) as sound:
        return fade_ends(without_silence(array.array("h", sound.readframes(sound.getnframes()))))


def loudness(file):
    # Silence around it, since less than 0.4 seconds can't be measured; it does not count.
    measure = f"{SHINE},adelay=400,apad=pad_dur=0.4,ebur128=dualmono=true"
    told = subprocess.run(["ffmpeg", "-hide_banner", "-nostats", "-i", file, "-af", measure, "-f", "null", "-"],
                          check=True, capture_output=True, text=True).stderr
    return float(re.findall(r"I:\s+(-?[\d.]+) LUFS", told)[-1])


def join(pieces, file):
    samples = array.array("h")
    for piece in pieces:
        if samples:
            samples.extend([0] * int(PAUSE * RATE))
        samples.extend(piece)
    with wave.open(str(file), "wb") as sound:
        sound.setparams((1, 2, RATE, 0, "NONE", ""))
        sound.writeframes(samples.tobytes())


def main(text, result, voice=None):
    with tempfile.TemporaryDirectory() as name:
        folder = pathlib.Path(name)
        joined = folder / "joined.wav"
        join([speak(piece.strip(), voice, folder) for piece in text.split("|")], joined)
        louder = LOUDNESS - loudness(joined)
        subprocess.run(["ffmpeg", "-v", "error", "-y", "-i", joined, "-af", f"{SHINE},volume={louder}dB,apad=pad_dur=0.05",
                        "-c:a", "libvorbis", "-q:a", "5", "-map_metadata", "-1", "-fflags", "+bitexact",
                        "-flags:a", "+bitexact", result], check=True)


if __name__ == "__main__":
    main(*sys.argv[1:])
