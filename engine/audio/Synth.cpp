/*
 * Turns a recipe into 16-bit samples. Make lays out a track of two sides and fills it either from
 * the recipe's layers or, for music, from its parts, whose notes run through the instrument's
 * layers in the same way. PlayLayer takes one sample after another from a Voice, shapes its
 * beginning and end and adds it to both sides. Only then come echo and room, the folding of a
 * loop's overhang onto its start, and the final volume. Chance comes from dice seeded by recipe,
 * variant and place in the piece.
 */
#include "engine/audio/Synth.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/Effects.h"
#include "engine/shapes/Noise.h"
#include "engine/shapes/Workshop.h"

#include <map>
#include <optional>

namespace engine {
namespace {

constexpr float rate = AudioClip::Rate;
constexpr float loudest = 0.35f;  // mixers normally stand at +8 decibels: clips leave room for it

// A value, or a way through several over the length of the sound. Pitches slide by their ratio.
class Slide {
public:
    Slide(const Recipe& recipe, float fallback, bool byRatio = false) : _values(recipe.Floats()), _byRatio(byRatio) {
        if (_values.empty()) _values = {fallback};
    }
    // Halfway from 100 to 400 is 200 by ratio and 250 in a straight line. A ratio needs both
    // values above 0, else the line is taken.
    float At(float share) const {
        if (_values.size() == 1) return _values[0];
        const float place = Clamp01(share) * static_cast<float>(_values.size() - 1);
        // Stops at the last pair but one value, so that a share of 1 reaches the last value with t
        // at 1 and reads nothing past it.
        const std::size_t low = std::min(static_cast<std::size_t>(place), _values.size() - 2);
        const float a = _values[low], b = _values[low + 1], t = place - static_cast<float>(low);
        return _byRatio && a > 0 && b > 0 ? a * std::pow(b / a, t) : a + (b - a) * t;
    }

private:
    std::vector<float> _values;
    bool _byRatio;
};

class NoiseSource {
public:
    NoiseSource(const Recipe& recipe, int seed)
        : _kind(static_cast<Kind>(recipe["noise"].OneOf({"white", "pink", "brown", "crackle"}))),
          _density(recipe["density"].Float(30)),
          _dice(seed) {}
    float Next() {
        const float white = _dice.Swing();
        switch (_kind) {
            case White:
                return white;
            case Pink:
                // Three smoothings, from very slow to fast, add up to noise that grows weaker
                // towards the high tones.
                _a = 0.99765f * _a + white * 0.0990460f;
                _b = 0.96300f * _b + white * 0.2965164f;
                _c = 0.57000f * _c + white * 1.0526913f;
                return (_a + _b + _c + white * 0.1848f) * 0.3f;
            case Brown:
                return (_a = _a * 0.996f + white * 0.06f) * 1.6f;
            case Crackle:
                // The density is in clicks a second: 30 gives each sample a chance of 30 in 44100.
                return _dice.Share() < _density / rate ? white : 0;
        }
        return 0;
    }

private:
    enum Kind { White, Pink, Brown, Crackle } _kind;
    float _density, _a = 0, _b = 0, _c = 0;
    Dice _dice;
};

// Rounds the corners of saws and squares, which would else ring with false tones.
float Corner(float phase, float step) {
    // Only the samples within one step of the jump change. At the jump itself this is -1, which
    // brings both saw and square to 0 there; half a step later it is -0.25.
    if (phase < step) return phase = phase / step, phase + phase - phase * phase - 1;
    if (phase > 1 - step) return phase = (phase - 1) / step, phase * phase + phase + phase + 1;
    return 0;
}

// A sine to a ten-thousandth, alike on every machine.
float Sine(float phase) {
    // Folds the round into -0.25 to 0.25, where the polynomial holds: 0.6 becomes -0.1. The phase
    // must lie within 0 and 1, so callers wrap it first.
    const float x = phase < 0.25f ? phase : phase < 0.75f ? 0.5f - phase : phase - 1, t = x * x;
    return x * (6.2831853f + t * (-41.341702f + t * (81.605249f + t * (-76.70586f + t * 42.0587f))));
}

// The kinds count in the order of the names that Tones reads: sine, triangle, square, saw. A
// triangle has no jumps and needs no rounding.
float Wave(int kind, float phase, float step) {
    switch (kind) {
        case 1:
            return 4 * std::abs(phase - 0.5f) - 1;
        case 2: {
            // The square falls in the middle of its round; shifted by half, that jump is rounded
            // like the first, with the sign turned.
            const float half = phase < 0.5f ? phase + 0.5f : phase - 0.5f;
            return (phase < 0.5f ? 1.f : -1.f) + Corner(phase, step) - Corner(half, step);
        }
        case 3:
            return 2 * phase - 1 - Corner(phase, step);
        default:
            return Sine(phase);
    }
}

// A plucked string: a burst of noise goes round and grows dull.
class PluckedString {
public:
    PluckedString(float tone, float bright, float rings, int seed) {
        // The averaging in Next delays by half a sample, which is taken off here. A tone of 441
        // needs 99.5 samples: the ring gets 100, and reading halfway between two neighbours makes
        // up the rest.
        const float length = rate / tone - 0.5f;
        _round.resize(std::max<std::size_t>(2, static_cast<std::size_t>(std::ceil(length))));
        _nearer = std::ceil(length) - length;
        // What is kept each time round, so that a thousandth is left after the given seconds: at
        // 441 and 2.5 seconds there are about 1102 rounds, each keeping 0.9938.
        _keep = std::pow(0.001f, 1 / (tone * rings));
        Dice dice(seed);
        float dull = 0, mean = 0, power = 0;
        // Brightness sets how closely the noise is followed: at 1 it stays as thrown, at 0 it is
        // smoothed strongly.
        for (float& sample : _round) mean += sample = dull += (dice.Swing() - dull) * (0.15f + 0.85f * bright);
        // A constant share would pass through the averaging undulled and go round as an offset, so
        // it is taken out.
        for (float& sample : _round) sample -= mean / static_cast<float>(_round.size()), power += sample * sample;
        // Strings of every pitch and brightness begin equally strong; the tiny addend keeps a
        // silent ring from dividing by zero.
        for (float& sample : _round) sample *= 0.6f / std::sqrt(power / static_cast<float>(_round.size()) + 1e-9f);
    }
    float Next() {
        const std::size_t next = _place + 1 == _round.size() ? 0 : _place + 1;
        const float sample = _round[_place] * (1 - _nearer) + _round[next] * _nearer;
        // Averaging with the sample before takes most from the high tones, so the string dulls as
        // it rings.
        _round[_place] = (sample + _last) * 0.5f * _keep;
        _place = next;
        return _last = sample;
    }

private:
    std::vector<float> _round;
    float _nearer = 0, _keep = 0, _last = 0;  // the first makes up for a length that isn't whole
    std::size_t _place = 0;
};

// A tone with its overtones. "ring" is a second wave that bends them: its ratio, and how far.
class Tones {
public:
    explicit Tones(const Recipe& layer)
        : _wave(layer["wave"].OneOf({"sine", "triangle", "square", "saw"})), _ring(layer["ring"].Pair()) {
        const Recipe& partials = layer["partials"];  // [ratio, volume, how fast it fades against the first]
        for (std::size_t i = 0; i < partials.Size(); ++i)
            _partials.push_back({partials[i][0].Float(1), partials[i][1].Float(1), partials[i][2].Float(1)});
        if (_partials.empty()) _partials.emplace_back();
    }
    // Moves each overtone to a pitch the given function allows. The results are stored as ratios
    // again, so the tone may not be 0.
    template <class Fitting>
    void Fit(float tone, const Fitting& fitting) {
        for (Partial& partial : _partials) partial.Ratio = fitting(tone * partial.Ratio) / tone;
        _ring.x = fitting(tone * _ring.x) / tone;
    }
    void Set(float tone, float fades) {
        for (Partial& partial : _partials) {
            partial.Step = tone * partial.Ratio / rate;
            // The voice fades as a whole already, so only the difference is added here: a fade of
            // 3 ends at three times the exponent, and 1 goes along with the rest.
            partial.Volume = partial.Loud * (partial.Fade == 1 ? 1 : std::exp(-fades * (partial.Fade - 1)));
        }
        _bending = tone * _ring.x / rate;
        _bend = _ring.y * std::exp(-0.8f * fades);
    }
    float Next() {
        float push = 0, sample = 0;
        if (_ring.x > 0) {
            _bent += _bending;
            // The ring's ratio has no upper bound, so a step may pass several rounds. The
            // overtones below step by 0.45 at most, and taking off 1 is enough.
            if (_bent >= 1) _bent -= std::floor(_bent);
            push = Sine(_bent) * _bend;
        }
        for (Partial& partial : _partials) {
            // Tones above 19845 can't be held at this rate and would come back as false lower
            // ones.
            if (partial.Step > 0.45f) continue;
            partial.Phase += partial.Step;
            if (partial.Phase >= 1) partial.Phase -= 1;
            const float at = partial.Phase + push;
            // The push can lead below 0 or above 1, and Wave takes only a phase within one round.
            sample += Wave(_wave, push ? at - std::floor(at) : at, partial.Step) * partial.Volume;
        }
        return sample;
    }

private:
    struct Partial {
        float Ratio = 1, Loud = 1, Fade = 1, Phase = 0, Step = 0, Volume = 0;
    };
    std::vector<Partial> _partials;
    int _wave;
    Vector2 _ring;
    float _bent = 0, _bending = 0, _bend = 0;
};

float RingsOf(const Recipe& layer) { return layer["rings"].Float(2.5f); }  // seconds, of a string

std::size_t Sample(double seconds) { return static_cast<std::size_t>(std::max(0.0, seconds) * rate + 0.5); }

}  // namespace

// One layer as it sounds: its source, filters and volume.
class Synth::Voice {
public:
    // Seconds: as long as it is heard, and the loop's length if it goes on in it for ever, else 0.
    Voice(const Recipe& layer, const Note& note, float length, float round)
        : _length(std::max(length, 1e-4f)),
          _round(round),
          _base((note.Pitch ? note.Pitch : 1) * note.Shift),
          _fade(layer["fade"].Float()),
          _drive(layer["drive"].Float()),
          _note(note),
          _pitch(layer["pitch"], note.Pitch ? 1 : 220, true),
          _volume(layer["volume"], 1),
          _wobble(layer["wobble"].Pair()),
          _tremble(layer["tremble"].Pair()),
          _gust(layer["gust"].Pair()),
          _isNoise(layer.Has("noise")),
          _noise(layer, note.Seed),
          _tones(layer),
          _hasLow(layer.Has("filter")),
          _hasHigh(layer.Has("high")),
          _hasBand(layer.Has("band")),
          _low(layer["filter"], 0, true),
          _high(layer["high"], 0, true),
          _band(layer["band"], 0, true),
          _sharpness(layer["sharp"].Float(_hasBand ? 3 : 0.7f)) {
        // For a note the recipe's pitch is a factor on the note's own; without a note it is the
        // pitch itself, 220 if none is given.
        const float tone = _pitch.At(0) * _base;
        // A string is tuned once, by the pitch at the start: later slides and wobbles don't reach
        // it.
        if (layer.Has("string"))
            _string.emplace(std::max(tone, 20.f), std::clamp(layer["string"].Float(0.5f), 0.f, 1.f), RingsOf(layer),
                            note.Seed);
        if (round <= 0) return;
        // In a loop each wave goes whole into the round.
        auto fitting = [&](float often) {
            // In a loop of 2 seconds, 220.3 makes 440.6 waves and moves to 220.5, which makes 441.
            // The slowest allowed is one wave a loop, and 0 stays off.
            return often > 0 ? std::max(1.f, std::round(often * round)) / round : often;
        };
        _wobble.x = fitting(_wobble.x), _tremble.x = fitting(_tremble.x);
        if (tone > 0) _tones.Fit(tone, fitting);
    }

    float Next() {
        if (_samples % Block == 0) Turn(static_cast<float>(_samples) / rate);
        ++_samples;
        // The volume climbs in a straight line to what Turn worked out, as steps from block to
        // block would be heard as a buzz.
        _loud += _louder;
        float sample = _isNoise ? _noise.Next() : _string ? _string->Next() : _tones.Next();
        if (_hasLow) sample = _lowPass.Run(sample, ToneFilter::Low);
        if (_hasHigh) sample = _highPass.Run(sample, ToneFilter::High);
        if (_hasBand) sample = _bandPass.Run(sample, ToneFilter::Band);
        // Bends loud samples towards 1 without reaching past it; the volume comes after, so it
        // doesn't change the colour.
        if (_drive > 0) sample = std::tanh(sample * (1 + _drive));
        return sample * _loud;
    }

private:
    static constexpr std::size_t Block = 32;  // what moves slowly is worked out once for so many samples

    void Turn(float time) {
        // The exponent is 5 at the end of the fade time, where under a hundredth of the volume is
        // left.
        const float share = time / _length, fades = _fade > 0 ? 5 * time / _fade : 0;
        const float wind =
            _gust.x > 0 ? Noise({time / _gust.x, static_cast<float>(_note.Seed) * 7.1f, 0}) * _gust.y : 0;
        // Wind opens the filters by ratio: at 0.5 they stand 1.68 times as high.
        const float open = _gust.x > 0 ? std::exp2(wind * 1.5f) : 1;
        // With a band filter present, "sharp" belongs to that one, and this one stays plain.
        if (_hasLow) _lowPass.Set(_low.At(share) * open, _hasBand ? 0.7f : _sharpness);
        if (_hasHigh) _highPass.Set(_high.At(share), 0.7f);
        // Noise has no pitch to move, so a shift moves its band instead.
        if (_hasBand) _bandPass.Set(_band.At(share) * open * (_isNoise ? _note.Shift : 1), _sharpness);
        float tone = _pitch.At(share) * _base;
        // The depth is in half tones. It grows in over a third of a second, but in an endless loop
        // it is full from the start, so that the end meets the beginning.
        if (_wobble.x > 0)
            tone *= std::exp2(std::sin(2 * Pi * _wobble.x * time) * _wobble.y / 12 *
                              (_round > 0 ? 1 : std::min(1.f, time * 3)));
        _tones.Set(tone, fades);

        float next = _volume.At(share) * _note.Volume * std::exp(-fades);
        if (_tremble.x > 0) next *= 1 - _tremble.y * (0.5f + 0.5f * std::sin(2 * Pi * _tremble.x * time));
        if (_gust.x > 0) next *= std::max(0.f, 1 + wind);
        // The first block starts at its volume; climbing from 0 would soften every attack.
        if (time == 0) _loud = next;
        _louder = (next - _loud) / Block;
    }

    const float _length, _round, _base, _fade, _drive;
    // Only a reference: the note must outlive the voice, as it does in PlayLayer.
    const Note& _note;
    const Slide _pitch, _volume;
    Vector2 _wobble, _tremble;  // times a second, and how far
    const Vector2 _gust;        // seconds, and how far volume and filters go with it
    const bool _isNoise;
    NoiseSource _noise;
    Tones _tones;
    std::optional<PluckedString> _string;
    const bool _hasLow, _hasHigh, _hasBand;
    const Slide _low, _high, _band;
    const float _sharpness;
    ToneFilter _lowPass, _highPass, _bandPass;
    std::size_t _samples = 0;
    float _loud = 0, _louder = 0;
};

std::int64_t Synth::Frames() const {
    double seconds = _recipe["length"].Double(1);
    // At the defaults a bar lasts 2.667 seconds, and 8 of them make 940800 frames.
    if (_recipe.Has("parts")) seconds = _recipe["bars"].Double(8) * Bar() + _recipe["tail"].Double(0);
    // At least one frame, as Make takes remainders by this number.
    return std::max<std::int64_t>(1, std::llround(std::clamp(seconds, 0.0, 900.0) * AudioClip::Rate));
}

double Synth::Beat() const { return 60 / std::clamp(_recipe["tempo"].Double(90), 10.0, 1000.0); }
double Synth::Bar() const { return Beat() * std::clamp(_recipe["beats"].Double(4), 0.25, 64.0); }

std::vector<std::int16_t> Synth::Make(int variant) const {
    const std::size_t frames = static_cast<std::size_t>(Frames());
    const bool loop = _recipe["loop"].Bool(), music = Channels() == 2;
    // A loop is made longer than it is: what rings on at its end is heard at its beginning.
    const std::size_t over = loop ? Sample(6) : 0;
    // A loop blends over 1 second, or a third of its length if that is less. Blend is set without
    // a loop too, but Round is 0 then and it isn't used.
    Track track{std::vector<float>(frames + over), std::vector<float>(frames + over), loop ? frames : 0,
                std::min(frames / 3, Sample(1))};
    if (music)
        PlayMusic(track);
    else {
        Dice dice(variant * 71 + 5);
        const float vary = _recipe["vary"].Float();
        // Variant 0 sounds as written; the others are shifted by a share of "vary", which counts
        // in octaves.
        PlayLayers(
            _recipe["layers"],
            {.Shift = variant ? std::exp2(dice.Swing() * vary) : 1, .Seed = variant * 1000 + _recipe["seed"].Int(1)},
            track);
    }
    // Echo and room run before the overhang is folded back, so their ringing also crosses from the
    // loop's end to its start.
    if (const Recipe& echo = _recipe["echo"])
        for (auto* side : {&track.Left, &track.Right}) AddEcho(*side, echo[0].Float(0.2f), echo[1].Float(0.3f));
    if (const Recipe& room = _recipe["room"]) AddRoom(track.Left, track.Right, room[0].Float(1), room[1].Float(0.2f));

    for (auto* side : {&track.Left, &track.Right}) {
        std::vector<float>& s = *side;
        // A loop shorter than the six seconds over takes them in several rounds: one of 2 seconds
        // gets three.
        for (std::size_t i = 0; i < over; ++i) s[i % frames] += s[frames + i];
        s.resize(frames);
        if (!loop)  // no click where it is cut off
            for (std::size_t i = 0, last = std::min<std::size_t>(frames, 220); i < last; ++i)
                s[frames - 1 - i] *= static_cast<float>(i) / static_cast<float>(last);
    }
    // Not 0, or a silent recipe would divide by zero. A sound with one channel keeps only the left
    // side, so the right doesn't count.
    float peak = 1e-6f;
    for (std::size_t i = 0; i < frames; ++i)
        peak = std::max({peak, std::abs(track.Left[i]), music ? std::abs(track.Right[i]) : 0.f});
    // The loudest sample lands at 0.35 times the volume, 11468 of 32767 at 1. So the volumes of
    // layers count only against one another.
    const float gain = loudest * _recipe["volume"].Float(1) / peak;
    std::vector<std::int16_t> samples;
    samples.reserve(frames * static_cast<std::size_t>(Channels()));
    auto whole = [&](float sample) {
        return static_cast<std::int16_t>(std::lround(std::clamp(sample * gain, -1.f, 1.f) * 32767));
    };
    for (std::size_t i = 0; i < frames; ++i) {
        samples.push_back(whole(track.Left[i]));
        if (music) samples.push_back(whole(track.Right[i]));
    }
    return samples;
}

void Synth::PlayLayers(const Recipe& layers, const Note& note, Track& track) const {
    for (std::size_t i = 0; i < layers.Size(); ++i) {
        const Recipe& layer = layers[i];
        // "again": how often it sounds, seconds between, and how far they stray.
        const Recipe& again = layer["again"];
        // Either a plain number or a list; a missing or negative count still sounds once.
        const int count = std::max(1, std::min(1000, again.IsNumber() ? again.Int() : again[0].Int(1)));
        Dice dice(note.Seed + static_cast<int>(i) * 13);
        for (int round = 0; round < count; ++round) {
            Note one = note;
            // Without a seed of its own each repeat of a noise would be the same noise again.
            one.Seed += static_cast<int>(i) * 17 + round * 131;
            if (round) {
                // Counted from the note's own start each time, so that strays don't add up over
                // many rounds.
                one.Start += round * again[1].Double(0.1) * (1 + dice.Swing() * again[2].Double());
                one.Volume *= 1 - 0.5f * dice.Share() * again[2].Float();
                one.Shift *= std::exp2(dice.Swing() * 0.2f * again[2].Float());
            }
            PlayLayer(layer, one, track);
            const Recipe& echo = layer["echo"];
            // The cap makes the echoes die out: at 0.9 there are 37 before they fall to 0.02, at
            // the usual 0.35 there are 3.
            const float share = std::min(echo[1].Float(0.35f), 0.9f);
            for (float loud = share; echo && loud > 0.02f; loud *= share) {
                one.Start += std::max(echo.IsNumber() ? echo.Double() : echo[0].Double(), 0.02);
                one.Volume *= share;
                PlayLayer(layer, one, track);
            }
        }
    }
}

void Synth::PlayLayer(const Recipe& layer, const Note& note, Track& track) const {
    std::size_t first = Sample(note.Start + layer["start"].Double());
    if (track.Round) first %= track.Round;  // what comes after the end is heard after the beginning
    // When the workshop is ending the rest is left out, and the track stays unfinished.
    if (first >= track.Left.size() || workshop::Ending()) return;
    // In a loop, what neither fades nor ends goes on for ever.
    const bool endless =
        track.Round && !first && !note.Length && !layer.Has("fade") && !layer.Has("string") && !layer.Has("length");
    // An endless layer is made one blend longer than the loop, so that its end can lie over its
    // beginning. Others in a loop are held no further than its end, though their release may run
    // into the overhang.
    const std::size_t end = endless ? track.Round + track.Blend : track.Round ? track.Round : track.Left.size();
    if (first >= end) return;

    // What fades by itself rings out; the rest is held, and lets go at its end.
    const float whole = static_cast<float>(end - first) / rate;
    const float rise = std::max(layer["rise"].Float(0.002f), 1e-4f), fade = layer["fade"].Float();
    const float release = std::max(layer["release"].Float(note.Pitch ? 0.15f : 0.01f), 1e-4f);
    // A length given in the recipe overrules this: the layer is then held and released even if it
    // fades.
    const bool ringsOut = (fade > 0 || layer.Has("string")) && !layer.Has("length");
    // 1.4 times the fade brings the exponent to 7, where less than a thousandth is left: a fade of
    // 2 seconds is followed for 2.8.
    const float held =
        std::min(whole, ringsOut ? (fade > 0 ? fade * 1.4f : RingsOf(layer))
                                 : layer["length"].Float(note.Length > 0 ? static_cast<float>(note.Length) : whole));
    // Bounds every write below to the track.
    const std::size_t count = std::min(endless ? end : Sample(held + release), track.Left.size() - first);

    // Slides are spread over the release too, so they reach their last value only when the layer
    // is silent.
    Voice voice(layer, note, held + release, endless ? static_cast<float>(track.Round) / rate : 0);
    const float pan = std::clamp(note.Pan + layer["pan"].Float(), -1.f, 1.f);
    // The squares of both sides add up to 2 wherever it stands, so moving sideways doesn't change
    // the strength; in the middle both are 1.
    const float toLeft = std::sqrt(1 - pan), toRight = std::sqrt(1 + pan);
    const bool isNoise = layer.Has("noise");
    for (std::size_t i = 0; i < count; ++i) {
        float sample = voice.Next();
        if (endless) {  // each round of it gives way to the next; noise keeps its power, and tones fit as they are
            // In a loop of 10 seconds with a blend of 1, second 0 to 1 fades in, and second 10 to
            // 11 fades out; Make then adds the latter onto the former.
            const std::size_t at = i < track.Round ? i : i - track.Round;
            if (at < track.Blend) {
                const float in = static_cast<float>(at) / static_cast<float>(track.Blend),
                            share = i < track.Round ? in : 1 - in;
                // Two stretches of noise don't match, so their squared shares must add up to 1.
                // Fitted tones meet in step, and there the plain shares do.
                sample *= isNoise ? std::sin(share * Pi / 2) : share;
            }
        } else {
            const float time = static_cast<float>(i) / rate;
            sample *= std::min(1.f, time / rise);
            if (time > held) sample *= std::max(0.f, 1 - (time - held) / release);
        }
        // One such sample would spread through echo, room and peak to the whole clip, so the layer
        // ends here; what it added before stays.
        if (!std::isfinite(sample)) return Proof::Fault("a layer breaks off: it grew beyond all bounds");
        track.Left[first + i] += sample * toLeft;
        track.Right[first + i] += sample * toRight;
    }
}

void Synth::PlayMusic(Track& track) const {
    const Recipe& parts = _recipe["parts"];
    for (std::size_t i = 0; i < parts.Size(); ++i) PlayPart(parts[i], track);
}

namespace {

// The steps of a scale, in half tones.
const std::vector<int>& ScaleCalled(const std::string& name) {
    // Never deleted, so the references handed out hold until the program ends.
    static const auto& scales = *new std::map<std::string, std::vector<int>>{
        {"major", {0, 2, 4, 5, 7, 9, 11}},     {"minor", {0, 2, 3, 5, 7, 8, 10}},
        {"dorian", {0, 2, 3, 5, 7, 9, 10}},    {"mixolydian", {0, 2, 4, 5, 7, 9, 10}},
        {"lydian", {0, 2, 4, 6, 7, 9, 11}},    {"phrygian", {0, 1, 3, 5, 7, 8, 10}},
        {"desert", {0, 1, 4, 5, 7, 8, 10}},    {"pentatonic", {0, 2, 4, 7, 9}},
        {"minor pentatonic", {0, 3, 5, 7, 10}}};
    const auto named = scales.find(name);
    if (named != scales.end()) return named->second;
    // Reports the name and goes on in major, so callers always get a scale with steps in it.
    Proof::Fault("no scale is called \"" + name + "\"");
    return scales.at("major");
}

// A tone of the scale: "5," is lower by an octave, "5'" higher, "#5" by half a tone.
struct Degree {
    int Number = 1, Octave = 0;
    bool Sharp = false;
};
// "#5,+8" gives a sharp 5 an octave down and a plain 8. A sign without a number counts as 1.
std::vector<Degree> ReadSign(std::string_view sign) {  // "1+5": together
    std::vector<Degree> degrees;
    for (std::size_t at = 0; at < sign.size(); ++at) {  // over the '+'
        Degree one;
        one.Sharp = sign[at] == '#';
        if (one.Sharp) ++at;
        int number = 0;
        while (at < sign.size() && sign[at] >= '0' && sign[at] <= '9') number = number * 10 + sign[at++] - '0';
        one.Number = std::max(number, 1);
        for (; at < sign.size() && sign[at] != '+'; ++at) one.Octave += sign[at] == '\'' ? 1 : sign[at] == ',' ? -1 : 0;
        degrees.push_back(one);
    }
    return degrees;
}

}  // namespace

void Synth::PlayPart(const Recipe& part, Track& track) const {
    const std::vector<int>& scale = ScaleCalled(_recipe["scale"].String("major"));
    const int tones = static_cast<int>(scale.size());
    const double bar = Bar();
    const double end = bar * _recipe["bars"].Double(8);
    const float root = _recipe["root"].Float(220);  // the pitch of degree 1

    const std::string name = part["play"].String();
    const Recipe& instrument = _recipe["instruments"][name];
    if (!instrument) return Proof::Fault("no instrument is called \"" + name + "\"");

    // The chord of each bar, as a degree: parts that follow it move along the scale.
    const std::vector<float> chords = part["follow"].Bool() ? _recipe["chords"].Floats() : std::vector<float>{};
    // The lower bound keeps time moving; a step of 0 would never reach the end of the part.
    const double step = Beat() * std::max(part["step"].Double(1), 0.02),
                 begin = bar * std::max(part["from"].Double(0), 0.0);
    const double until = std::min(end, part.Has("to") ? bar * part["to"].Double() : end);
    const float volume = part["volume"].Float(1), pan = part["pan"].Float(), chance = part["chance"].Float(1);
    const int octave = part["octave"].Int();
    const Vector2 loose = part["loose"].Pair({0.006f, 0.12f});  // seconds, and share of the volume

    // One text for each bar or several: "1 3 5 8", "." rests, "-" holds on.
    std::vector<std::string> signs;
    // All texts join into one row of signs that starts over when it runs out. Bar lines are
    // skipped and don't align anything.
    for (const std::string& text : part["notes"].Texts())
        for (std::size_t at = 0; at < text.size();) {
            const std::size_t space = std::min(text.find(' ', at), text.size());
            if (space > at && text[at] != '|') signs.push_back(text.substr(at, space - at));
            at = space + 1;
        }
    if (signs.empty()) return;
    Dice dice(part["seed"].Int(static_cast<int>(name.size()) * 7 + octave));
    double time = begin;
    // Worked out from the step's number, not summed up, so no rounding error grows. The small
    // margin keeps a step that falls on the end from sounding.
    for (std::size_t i = 0; time < until - 1e-6; ++i, time = begin + static_cast<double>(i) * step) {
        const std::string& sign = signs[i % signs.size()];
        const bool falls = dice.Share() <= chance;
        if (sign == "." || sign == "-" || !falls) continue;
        // "5 - - 3" holds the 5 for three steps. The search goes on past the end of the row to its
        // beginning, but at most once round.
        int holds = 1;
        while (holds < static_cast<int>(signs.size()) &&
               signs[(i + static_cast<std::size_t>(holds)) % signs.size()] == "-")
            ++holds;
        // The chords repeat from bar to bar, and degree 1 moves nothing. The small addend keeps a
        // time just short of a bar line by rounding from counting as the bar before.
        const int chord =
            chords.empty() ? 0
                           : static_cast<int>(chords[static_cast<std::size_t>(time / bar + 1e-6) % chords.size()]) - 1;
        for (const Degree& degree : ReadSign(sign)) {
            // A 5 over a chord of 5 in major is tone 8: one round up and step 1 of the scale, so
            // 14 half tones above the root. Rounding down keeps the index at 0 or more for tones
            // below the root too.
            const int tone = degree.Number - 1 + chord,
                      round = static_cast<int>(std::floor(static_cast<float>(tone) / static_cast<float>(tones)));
            const int half = scale[static_cast<std::size_t>(tone - round * tones)] +
                             12 * (round + octave + degree.Octave) + degree.Sharp;
            Note note;
            // A stray to the early side may not lead before the start of the track.
            note.Start = std::max(0.0, time + static_cast<double>(dice.Swing() * loose.x));
            // Held a little shorter than its steps by default, so that a repeated note is heard
            // anew.
            note.Length = step * holds * std::max(part["hold"].Double(0.95), 0.02);
            note.Pitch = root * std::exp2(static_cast<float>(half) / 12);
            note.Volume = volume * (1 - loose.y * dice.Share());
            note.Pan = pan;
            note.Seed = static_cast<int>(i) * 3 + 1;
            PlayLayers(instrument, note, track);
        }
    }
}

}  // namespace engine
