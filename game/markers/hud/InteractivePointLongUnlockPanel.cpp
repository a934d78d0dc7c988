#include "game/markers/hud/InteractivePointLongUnlockPanel.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Item.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/markers/points/InteractivePointsActivationService.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/markers/points/PanelParameter.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace markers {

void InteractivePointLongUnlockPanel::Inject(LongUnlockPanelNeeds needs) {
    _needs.emplace(needs);
    needs._locks.Changed.Listen(this, &InteractivePointLongUnlockPanel::Refresh);
    needs._itemsRefresh.Listen(this, &InteractivePointLongUnlockPanel::Refresh);
}

void InteractivePointLongUnlockPanel::Refresh() {
    if (!Point()) return;
    const std::vector<LongUnlockRequirement> all = _needs->_locks.Get(Point()->Uid(), Parameter().Recipe);
    for (std::size_t i = 0; i < _requirementSlots.size(); ++i) {
        _requirementSlots[i]->Object().SetActive(i < all.size());
        if (i >= all.size()) continue;
        const LongUnlockRequirement& each = all[i];
        _requirementSlots[i]->Set(*each.Item, each.Amount, each.Rare,
                                  each.IsDone() ? each.Amount : each.CurrentAmount + each.Owned);
        _paid[i]->SetActive(each.IsDone());
    }
}

std::string InteractivePointLongUnlockPanel::Fill(const std::string& point) {
    const std::vector<LongUnlockRequirement> before = _needs->_locks.Get(point, Parameter().Recipe);
    _needs->_locks.Fill(point, Parameter().Recipe);
    const std::vector<LongUnlockRequirement> after = _needs->_locks.Get(point, Parameter().Recipe);
    auto& tweens = GetWorld().Get<engine::Tweens>();
    std::string put;
    for (std::size_t i = 0; i < after.size(); ++i) {
        if (after[i].CurrentAmount <= before[i].CurrentAmount) continue;
        Name(after[i], put);
        if (i >= _requirementSlots.size()) continue;
        engine::Transform& slot = _requirementSlots[i]->GetTransform();
        tweens.Sequence(this)
            .Append(tweens.Scale(slot, engine::Vector3::One() * 1.3f, 0.12f))
            .Append(tweens.Scale(slot, engine::Vector3::One(), 0.3f));
    }
    return put;
}
std::string InteractivePointLongUnlockPanel::Lacking(const std::string& point) const {
    std::string names;
    for (const LongUnlockRequirement& each : _needs->_locks.Get(point, Parameter().Recipe))
        if (!each.IsDone()) Name(each, names);
    return names;
}
void InteractivePointLongUnlockPanel::Name(const LongUnlockRequirement& thing, std::string& names) const {
    names += (names.empty() ? "" : ", ") + engine::Lower(_needs->_localization.Get(thing.Item->Uid.Uid, "Name"));
}

void InteractivePointLongUnlockPanel::Tell(const std::string& news) {
    _news->Object().Child("Text")->Get<engine::Text>()->SetText(news);
    _news->Fire("Show");
}

bool InteractivePointLongUnlockPanel::IsPayable() const {
    return Point() && std::ranges::all_of(_needs->_locks.Get(Point()->Uid(), Parameter().Recipe),
                                          [](const LongUnlockRequirement& each) {
                                              return each.CurrentAmount + each.Owned >= each.Amount;
                                          });
}
// Whether he has something for it, but not all that it still takes.
bool InteractivePointLongUnlockPanel::IsOnlyAPart(const std::string& point) const {
    bool hasSome = false, hasAll = true;
    for (const LongUnlockRequirement& each : _needs->_locks.Get(point, Parameter().Recipe)) {
        hasSome |= !each.IsDone() && each.Owned > 0;
        hasAll &= each.CurrentAmount + each.Owned >= each.Amount;
    }
    return hasSome && !hasAll;
}

// What is in doesn't come back, and he may need it elsewhere: a part of the price is taken at the second press, and so is
// all of it from afar, where he may have meant what lies before him.
// The last piece is taken and the thing mended in one frame, so that a killed game has neither or both.
bool InteractivePointLongUnlockPanel::Press(InteractivePointComponent& point) {
    const std::string uid = point.Uid(), recipe = Parameter().Recipe;
    constexpr float far = 5;
    const bool isOnlyAPart = IsOnlyAPart(uid), isAfar = IsPayable() && point.SqrDistanceToPlayer() > far * far;
    const bool isRead = _news->Get<engine::Group>()->Alpha() > 0;  // the question has gone with its words
    if (const bool isAsked = std::exchange(_asked, "") == uid && isRead; !isAsked && (isOnlyAPart || isAfar)) {
        _asked = uid;
        SaysSomethingNew();
        Tell(_needs->_localization.Get(isOnlyAPart ? "LongUnlock.OnlyAPart" : "LongUnlock.FromAfar"));
        return true;
    }
    const std::string put = Fill(uid);
    GetWorld().Get<ui::InterfaceSounds>().Play(put.empty() ? "Refuse" : "PutIn");
    if (!_needs->_locks.IsDone(uid, recipe)) {
        Tell(put.empty() ? _needs->_localization.GetText("LongUnlock.NotEnough", Lacking(uid))
                         : _needs->_localization.GetText("LongUnlock.PutIn", put));
        return true;
    }
    const engine::Ref<InteractiveTarget> target = point.Target();
    _needs->_points.DeactivatePoint(uid);
    _needs->_analytics.CompleteLongUnlock(uid);
    _needs->_statisticsAdd.Fire("repair." + uid, 1);
    if (target) _needs->_completed.Fire(target->GetTransform());
    return true;
}

}  // namespace markers

COMPONENT(markers::InteractivePointLongUnlockPanel)
