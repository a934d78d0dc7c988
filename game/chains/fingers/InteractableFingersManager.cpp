#include "game/chains/fingers/InteractableFingersManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/fingers/FingersData.h"
#include "game/chains/guides/ShowFingersManager.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/markers/scene/MarkerHintSignals.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/highlight/InteractableComponent.h"

#include <algorithm>

namespace chains::fingers {
namespace {

bool Holds(const std::vector<std::string>& keys, const std::string& key) {
    return std::ranges::find(keys, key) != keys.end();
}
bool IsMarker(const std::string& uid) { return uid.find("Markers") != std::string::npos; }

}  // namespace

const FingerEvents* FingersData::GetRule(const std::string& uid, const std::string& startKey) const {
    const auto finger = std::ranges::find(_data, uid, &Finger::Uid);
    if (finger == _data.end()) return nullptr;
    const auto rule = std::ranges::find(finger->Events, startKey, &FingerEvents::Start);
    return rule == finger->Events.end() ? nullptr : &*rule;
}

InteractableFingersManager::InteractableFingersManager(InteractableFingersManagerNeeds needs)
    : InteractableFingersManagerNeeds(std::move(needs)) {
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatisticHappened(key); });
}
void InteractableFingersManager::Initialize() {
    std::erase_if(_started->List, [this](const StartedFinger& each) { return !RuleOf(each); });  // of an older table
    for (StartedFinger& each : _started->List)
        if (each.IsShow) SetShow(each, true);
}

const FingerEvents* InteractableFingersManager::RuleOf(const StartedFinger& started) const {
    return _fingersData.GetRule(started.Uid, started.StartKey);
}
void InteractableFingersManager::SetShow(StartedFinger& started, bool show) {
    started.IsShow = show;
    if (IsMarker(started.Uid)) _selectMarkerHint.Fire(started.Uid, show);
}

// One key hides one finger at most, and shows one, in the table's order.
void InteractableFingersManager::OnStatisticHappened(const std::string& key) {
    std::vector<StartedFinger>& started = _started->List;
    const auto find = [&](const std::string& uid) {
        const auto found = std::ranges::find(started, uid, &StartedFinger::Uid);
        return found == started.end() ? nullptr : &*found;
    };
    for (const Finger& each : _fingersData.GetAll()) {
        StartedFinger* finger = find(each.Uid);
        const FingerEvents* rule = finger && finger->IsShow ? RuleOf(*finger) : nullptr;
        if (!rule || !Holds(rule->Hide, key)) continue;
        SetShow(*finger, false);
        _started.Save();
        break;
    }
    for (const Finger& each : _fingersData.GetAll()) {
        StartedFinger* finger = find(each.Uid);
        const FingerEvents* rule = finger ? RuleOf(*finger) : nullptr;
        if (!rule || rule->End != key) continue;
        if (finger->IsShow) SetShow(*finger, false);
        std::erase(started, StartedFinger(*finger));
        _started.Save();
    }
    for (const Finger& each : _fingersData.GetAll()) {
        if (find(each.Uid) || !_fingersData.GetRule(each.Uid, key)) continue;
        started.push_back({.Uid = each.Uid, .StartKey = key});
        _started.Save();
    }
    for (const Finger& each : _fingersData.GetAll()) {
        StartedFinger* finger = find(each.Uid);
        const FingerEvents* rule = finger ? RuleOf(*finger) : nullptr;
        if (!rule || !Holds(rule->Show, key)) continue;
        SetShow(*finger, true);
        _started.Save();
        break;
    }
}

// What is marked as shown is drawn whenever its element is there, until he presses it: it would cover what that opens.
void InteractableFingersManager::Tick() {
    if (!_interactableView || (_started->List.empty() && !_currentInteractable)) return;
    ui::InteractableComponent* element = nullptr;
    std::string text;
    if (!_guides.HasActiveFinger())
        for (const StartedFinger& each : _started->List) {
            if (!each.IsShow || IsMarker(each.Uid)) continue;
            element = ui::CollectorButtons::Get(each.Uid);
            if (!element) continue;
            const FingerEvents* rule = RuleOf(each);
            text = _guides.TextFor(rule ? rule->Text : "", *element);
            break;
        }
    if (_currentInteractable == element) return;
    _currentInteractable = element;
    InteractableSelecter& selecter = _interactableView->Selecter();
    const auto leave = [this](const std::string&) { _interactableView->Selecter().Deselect(*this); };
    element ? selecter.Select(*this, {.Element = element, .Text = text, .OnPress = {this, leave}})
            : selecter.Deselect(*this);
}

}  // namespace chains::fingers

TABLE(chains::fingers::FingersData, "FingersData")
SERVICE(chains::fingers::InteractableFingersManager)
