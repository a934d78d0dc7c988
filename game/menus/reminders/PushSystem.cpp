#include "game/menus/reminders/PushSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/D.h"
#include "game/menus/reminders/PushWrapper.h"

namespace menus {
namespace {

constexpr std::int64_t Hour = 3600 * engine::Clock::TicksPerSecond, Day = 24 * Hour;
constexpr float EveningFrom = 18, EveningUpTo = 19;

}  // namespace

void PushSystem::Initialize() { _applicationProxy.OnAppFoldWithoutAd().Watch(this, &PushSystem::OnApplicationFold); }
void PushSystem::AddSource(ISourceForPush& source) {
    std::erase_if(_sources, [&](const auto& known) { return !known || known == &source; });
    _sources.emplace_back(&source);
}

void PushSystem::OnApplicationFold(bool folded) {
    _pushWrapper.CancelPushes();
    if (folded) CreatePushes();
}

void PushSystem::CreatePushes() {
    framework::D::Log("[PushSystem] create pushes on application pause");
    _analytics.EndSession();
    CreateDayPush(1, FIRST_DAY_ID, "FirstDay");
    CreateDayPush(2, SECOND_DAY_ID, "SecondDay");
    for (const auto& source : _sources)
        if (source)
            for (const PushValue& push : source->Get())
                _pushWrapper.SendPush(push.Id, push.Title, push.Message, push.Time);
}

// In the evening, so many days from now; who leaves in the morning is called a day earlier.
void PushSystem::CreateDayPush(int days, int id, const std::string& key) {
    const std::int64_t now = _clock.LocalTicks(), midnight = now - now % Day;
    if (now - midnight < 12 * Hour) --days;
    const auto hour = static_cast<std::int64_t>(_random.Float(EveningFrom, EveningUpTo) * static_cast<double>(Hour));
    _pushWrapper.SendPush(id, _app.Product, _localization.Get("LocalPush", key), midnight + days * Day + hour - now);
}

}  // namespace menus

SERVICE(menus::PushSystem)
