/*
 * Tells how many seconds a named timer has left, by adding its length to the start kept for it and
 * taking off the present time. The present begins as the device's UTC and is replaced by the
 * server's answer; GetTime then carries it on by the seconds the program has run, without reading
 * the date again. Progress is loaded before the first request goes out and saved when a timer is
 * started. CheckFinish stores its callbacks, then calls the first at once or leaves the choice to
 * OnAnswer.
 */
#include "game/framework/time/TimersManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "engine/web/Web.h"
#include "game/framework/storage/IDataService.h"

namespace framework {
namespace {

constexpr const char* TimersProgressEntry = "Timers.Progress";

}  // namespace

const Timer* Timers::Get(const std::string& uid) const { return engine::FindBy(All, &Timer::Uid, uid); }

TimersManager::TimersManager(Timers& timers, IDataService& service, engine::Clock& clock, engine::Web& web)
    : _timers(timers),
      _service(service),
      _clock(clock),
      _web(web),
      _serverTime(engine::Date::ToUnix(clock.UtcTicks())),
      _localTime(SinceStart()) {
    Load();
    UpdateServerTime();
}

// Cuts off the fraction, 12.9 becoming 12, so that the sums here stay in whole seconds.
std::int64_t TimersManager::SinceStart() const { return std::int64_t(_clock.Real()); }
TimersManager::Entry* TimersManager::Find(const std::string& uid) { return engine::FindBy(_entries, &Entry::Uid, uid); }
bool TimersManager::Has(const std::string& uid) const { return engine::FindBy(_entries, &Entry::Uid, uid) != nullptr; }

void TimersManager::UpdateServerTime() { _web.Get(_timers.ServerUrl, {this, &TimersManager::OnAnswer}); }

void TimersManager::OnAnswer(const engine::WebAnswer& answer) {
    std::int64_t seconds = 0;
    if (!answer.Ok()) return _errorCheck();
    _isServerTime = true;
    if (!engine::Parse(engine::Trim(answer.Body), seconds)) {
        engine::LogError("Нет времени с сервера " + answer.Body);
        return _errorCheck();
    }
    // These two change together: they pair the server's time with the moment it arrived.
    _serverTime = seconds;
    _localTime = SinceStart();
    _completeCheck();
}

std::int64_t TimersManager::GetTime(const std::string& uid) {
    // With 1000 told at second 20, second 50 makes it 1030. A timer of 60 seconds started at 1000
    // then has 1000 + 60 - 1030 = 30 left; once over, the result goes below 0.
    _currentTime = _serverTime + SinceStart() - _localTime;
    const Entry* entry = Find(uid);
    const Timer* timer = _timers.Get(uid);
    return entry && timer ? entry->LastTime + timer->GetTime() - _currentTime : 0;
}

std::int64_t TimersManager::GetTimePassed(const std::string& uid) {
    const Timer* timer = _timers.Get(uid);
    // Of 60 seconds with 25 left, 35 have passed. A known timer without an entry counts as passed
    // in full.
    return timer ? timer->GetTime() - GetTime(uid) : 0;
}

void TimersManager::ActiveTimer(const std::string& uid, std::int64_t startDelay) {
    Entry* entry = Find(uid);
    if (!entry) return engine::LogError("no timer " + uid);
    entry->LastTime = engine::Date::ToUnix(_clock.UtcTicks());
    // A startDelay of 10 puts the start 10 seconds back, so 10 fewer remain.
    if (_isServerTime) entry->LastTime = entry->LastServerTime = _currentTime - startDelay;
    Save();
}

void TimersManager::CheckFinish(engine::Callback<> complete, engine::Callback<> error) {
    // Stored before the request, since OnAnswer calls them. A second CheckFinish replaces the
    // pair, and a caller still waiting is no longer told.
    _completeCheck = std::move(complete);
    _errorCheck = std::move(error);
    if (_isServerTime)
        _completeCheck();
    else
        UpdateServerTime();
}

void TimersManager::Save() {
    if (_entries.empty()) return _service.Delete(TimersProgressEntry);
    _service.SetObject(TimersProgressEntry, Progress{_entries});
    _service.Save();
}

void TimersManager::Load() {
    _entries.clear();
    if (_service.Has(TimersProgressEntry)) {
        for (Entry& entry : _service.GetObject<Progress>(TimersProgressEntry, {}).Timers)
            _entries.push_back(std::move(entry));
        return;
    }
    // With nothing saved, a new entry has a LastTime of 0, which is 1970, so its timer counts as
    // finished until ActiveTimer starts it.
    for (const Timer& timer : _timers.All) {
        if (Has(timer.Uid)) break;
        _entries.push_back({.Uid = timer.Uid});
    }
}

}  // namespace framework

SERVICE(framework::TimersManager)
