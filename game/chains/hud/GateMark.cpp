#include "game/chains/hud/GateMark.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/chains/hud/ScreenHintManager.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"

#include <cmath>

namespace chains {

// Others stop the pointer or turn it elsewhere, such as to somebody who is to be beaten below: then this leads on.
void GateMark::Inject(ScreenHintManager* hints, markers::RoundPointerFollow* lead,
                      markers::RoundPointerFollowWithClick* turn, markers::RoundPointerStopFollow* leave) {
    _hints = hints, _lead = lead, _leave = leave;
    if (turn) turn->Listen(this, [this](auto&&...) { _isLeading = false; });
    if (leave) leave->Listen(this, [this] { _isLeading = false; });
}

void GateMark::Update() {
    const std::string& aim = _hints ? _hints->AskedPlace() : *quests::QuestTrackManager::CurrentLocation;
    const bool isElsewhere = !aim.empty() && aim != *world::MapLocationManager::CurrentLocation;
    const bool isMeant = _gate ? _gate->Location() == aim : isElsewhere || (_hints && _hints->AsksUp());
    _mark->SetActive(isMeant);
    // A quest leads to the portal by itself, and advice calls nobody away from what he does below.
    using quests::QuestTrackManager;
    const bool isLed = !QuestTrackManager::CurrentLocation->empty() || !QuestTrackManager::CurrentTrack->empty();
    Lead(isMeant && (_gate ? !world::RecallManager::OnSurface : !isLed && _hints && _hints->IsLesson()));
    if (!isMeant) return;
    constexpr double turns = 0.25, sways = 0.5;  // a second
    constexpr float sway = 0.12f;
    const double now = GetWorld().GetClock().Game();
    engine::Transform& arrow = _arrow->GetTransform();
    arrow.SetLocalPosition({0, sway * static_cast<float>(std::sin(now * sways * 2 * engine::Pi)), 0});
    arrow.SetLocalEulerAngles({0, static_cast<float>(std::fmod(now * turns, 1.0)) * 360, 0});
}

void GateMark::Lead(bool on) {
    if (!_lead || !_leave || std::exchange(_isLeading, on) == on) return;
    on ? _lead->Fire(*_mark, true) : _leave->Fire();  // with a dot: other gates may hide this one
}

}  // namespace chains

COMPONENT(chains::GateMark)
