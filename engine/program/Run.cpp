// The program in real time. Only here the system's clocks are read.

#include "engine/input/PlatformEvents.h"
#include "engine/render/Window.h"
#include "engine/program/Program.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <thread>

namespace engine {

std::int64_t Program::DeviceUtc() {
    using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, Clock::TicksPerSecond>>;
    return *Date::FromUnix(0) +
           std::chrono::duration_cast<Ticks>(std::chrono::system_clock::now().time_since_epoch()).count();
}

std::int64_t Program::DeviceZone() {
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    return local.tm_gmtoff * Clock::TicksPerSecond;
}

int Program::Run() {
    using Time = std::chrono::steady_clock;
    using Span = std::chrono::duration<double>;
    App& app = _outside->GetApp();
    Window& window = _world->Get<Window>();
    window.Open();
    auto last = Time::now(), due = last;
    auto elapsed = [&] {
        const auto now = Time::now();
        return Span(now - std::exchange(last, now)).count();
    };
    auto readDate = [&](double ahead) {  // the player may set it at any time
        if (!_deviceDate) return;
        _clock.SetUtc(DeviceUtc() - static_cast<std::int64_t>(ahead * Clock::TicksPerSecond));
        _clock.SetZone(DeviceZone());
    };
    while (!_over) {
        if (app.IsPaused()) {
            _outside->GetStore().WriteAll();
            while (app.IsPaused() && !app.QuitAsked()) {
                _clock.AdvanceFolded(elapsed());
                readDate(0);  // before anybody hears of the return
                _world->Get<PlatformEvents>().Wait(0.1);
            }
            if (app.IsPaused()) break;
        }
        const double seconds = elapsed();
        readDate(seconds);
        Frame(seconds, true);
        const bool limited = app.FrameLimit() < 1000;
        window.SetWaitsForScreen(limited);
        if (!limited) continue;
        // A late frame doesn't make the next ones hurry.
        const Span frame(1.0 / std::max(app.FrameLimit(), 1));
        due = std::max(due + std::chrono::duration_cast<Time::duration>(frame), last);
        std::this_thread::sleep_until(due);
    }
    Quit();
    return 0;
}

}  // namespace engine
