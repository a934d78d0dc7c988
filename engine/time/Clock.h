#pragma once
#include "engine/core/Life.h"
#include "engine/time/Date.h"

#include <cmath>
#include <cstdint>

namespace engine {

// All times that the game can ask for. Whoever runs the loop (the program, or a test by hand) moves it; nothing else
// reads the system's clock. Never mix the kinds: game time rests while the app is folded, real time runs on, and the
// player can set the device's date.
class Clock : public Trackable {
public:
    static constexpr double Step = 0.02;         // seconds of game time in a fixed step
    static constexpr double LongestFrame = 0.3;  // of game time, however long it took
    static constexpr std::int64_t TicksPerSecond = Date::TicksPerSecond;

    double Game() const { return _game; }   // seconds since start
    float Delta() const { return _delta; }  // of this frame, scaled
    float RealDelta() const { return _realDelta; }
    std::int32_t Frame() const { return _frame; }
    double FixedTime() const { return static_cast<double>(_steps) * Step; }
    double Real() const { return _real; }  // seconds since start, never back, on through pauses and folding
    float Scale() const { return _scale; }
    void SetScale(float scale) { _scale = scale; }

    // Counts of 100 ns since the start of year 1.
    std::int64_t UtcTicks() const { return _utcStart + std::llround(_real * TicksPerSecond); }
    std::int64_t LocalTicks() const { return ToLocal(UtcTicks()); }
    std::int64_t ToLocal(std::int64_t utcTicks) const { return utcTicks + _zoneTicks; }
    Date Now() const { return Date::Of(LocalTicks()); }  // local

    // For whoever runs the loop.
    void Advance(double realSeconds);        // begins a frame: moves game, real and wall time
    void AdvanceFolded(double realSeconds);  // the app was away: game time stands still
    bool TakeStep();                         // true while a fixed step is due; moves FixedTime
    void SetUtc(std::int64_t ticks) { _utcStart += ticks - UtcTicks(); }
    void SetZone(std::int64_t ticks) { _zoneTicks = ticks; }

private:
    double _game = 0, _real = 0;
    float _delta = 0, _realDelta = 0, _scale = 1;
    std::int32_t _frame = 0;
    std::int64_t _steps = 0, _utcStart = 0, _zoneTicks = 0;
};

}  // namespace engine
