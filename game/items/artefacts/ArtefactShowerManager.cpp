/*
 * Turns fight parameters into display rows for a single artefact, a rerolled artefact, the
 * player's artefact totals and his overall summary. Each row starts in NewRow, which fills the
 * parts that depend on the type alone. RowOf adds a number and the change the picked thing would
 * bring, while the summary takes its text from SummaryOf and its change from ChangeOf. Nothing is
 * cached here, so rows are built anew on each call and show the state of that moment.
 */
#include "game/items/artefacts/ArtefactShowerManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/items/artefacts/FightParameters.h"
#include "game/items/artefacts/GetSummaryInfo.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/storage/Cell.h"

#include <algorithm>
#include <cmath>

namespace items {
namespace {

// The order here is the order in which rows appear wherever all types are walked.
constexpr std::array types{FightParametersType::Health, FightParametersType::Attack, FightParametersType::Defence,
                           FightParametersType::HitSpeed, FightParametersType::CritChance};
// NewRow indexes this by the enum's value, so it must keep the order of FightParametersType and
// get an entry for each new type.
constexpr std::array hints{"PHealth", "PAttack", "PDefence", "PSpeed", "PCritC"};

int Nearest(float value) { return static_cast<int>(std::nearbyint(value)); }
// Points into the given vector, so the result is good only as long as that vector stays unchanged.
const FightParameterValue* Find(const std::vector<FightParameterValue>& all, FightParametersType type) {
    const auto found = std::ranges::find(all, type, &FightParameterValue::Type);
    return found == all.end() ? nullptr : &*found;
}

}  // namespace

WindowView ArtefactShowerManager::NewRow(FightParametersType type) const {
    WindowView row{.Hint = hints[static_cast<std::size_t>(type)],
                   .IconColor = _extraSettings.GetFightParameterColor(type),
                   .Type = type};
    // A type without table data keeps an empty Localization and Icon, and ParameterInfoView::Set
    // then leaves its icon as it was.
    if (const FightParametersByType* data = _fightParameters.GetData(type)) {
        row.Localization = _localization.Get(data->Localization);
        row.Icon = data->Icon;
    }
    return row;
}
void ArtefactShowerManager::SetAddValue(WindowView& row, int change, const char* unit) {
    // A negative number brings its own sign, so only a rise needs one added: 5 with "%" gives
    // "+5%", -5 gives "-5%". With 0 the text stays empty.
    if (change) row.AddValue = engine::Format(change < 0 ? "{0}{1}" : "+{0}{1}", change, unit);
    row.AddValueColor = change < 0 ? engine::Color{1, 0.35f, 0.25f, 1} : engine::Color{0.55f, 0.95f, 0.35f, 1};
}
WindowView ArtefactShowerManager::RowOf(const FightParameterValue& value) const {
    WindowView row = NewRow(value.Type);
    const int change = _comparison.GetDifference(value.Type);
    row.Value = engine::ToText(value.Value);
    SetAddValue(row, change, "");
    row.OldValue = Nearest(value.Value);
    // The change is added before rounding: 3.4 with a change of 2 gives 3 and 5.
    row.NewValue = Nearest(value.Value + static_cast<float>(change));
    return row;
}

IArtefactShower::Rows ArtefactShowerManager::GetArtefactInfo(int artefactUnique) const {
    Rows rows;
    if (const ArtefactValue* artefact = _artefacts.Get(artefactUnique))
        for (const FightParameterValue& each : artefact->Parameters)
            rows.push_back(RowOf(each)), rows.back().Value.insert(0, "+");
    return rows;
}
// Gives no rows for an unknown artefact. With an earlier state it gives a row for each type, so a
// bonus that was lost counts down to 0 and a new one counts up from 0: Attack 5 rerolled into
// Defence 7 gives 5 to 0 and 0 to 7.
IArtefactShower::Rows ArtefactShowerManager::GetCompareWithPreviousInfo(int artefactUnique) const {
    const ArtefactValue *now = _artefacts.Get(artefactUnique), *before = _artefacts.GetBeforeReroll(artefactUnique);
    Rows rows;
    if (!now) return rows;
    if (!before) {
        for (const FightParameterValue& each : now->Parameters)
            rows.push_back(RowOf(each)), rows.back().NewValue = rows.back().OldValue;
        return rows;
    }
    for (const FightParametersType type : types) {
        const FightParameterValue *is = Find(now->Parameters, type), *was = Find(before->Parameters, type);
        // The text comes from the present bonus, else the former one, else the player's total; the
        // two numbers set below overrule those of RowOf.
        rows.push_back(RowOf(is    ? *is
                             : was ? *was
                                   : FightParameterValue{.Type = type, .Value = _parameters.GetParameter(type)}));
        rows.back().OldValue = was ? Nearest(was->Value) : 0;
        rows.back().NewValue = is ? Nearest(is->Value) : 0;
    }
    return rows;
}

std::optional<WindowView> ArtefactShowerManager::GetPlayerParameter(FightParametersType type) const {
    return RowOf({.Type = type, .Value = _parameters.GetParameter(type)});
}
IArtefactShower::Rows ArtefactShowerManager::GetPlayerParameters() const {
    Rows rows;
    for (const FightParametersType type : types)
        if (type != FightParametersType::Health) rows.push_back(*GetPlayerParameter(type));
    return rows;
}
IArtefactShower::Rows ArtefactShowerManager::GetSummaryParameters() const {
    Rows rows;
    for (const FightParametersType type : types) {
        if (type == FightParametersType::Health) continue;
        rows.push_back(NewRow(type));
        // RowOf isn't used here, because these values are ready text such as a range; OldValue and
        // NewValue stay 0.
        rows.back().Value = SummaryOf(type);
        SetAddValue(rows.back(), ChangeOf(type), "%");
    }
    return rows;
}
std::string ArtefactShowerManager::SummaryOf(FightParametersType type) const {
    if (type == FightParametersType::Defence) return engine::ToText(_parameters.GetFullArmor());
    if (type == FightParametersType::CritChance) return engine::Format("{0}%", _parameters.GetFullCritChance());
    if (type == FightParametersType::HitSpeed) {
        const float seconds = _parameters.GetFullTimeAttackSpeed();
        // Turns seconds between blows into blows a second: 0.5 gives "2.0". The check keeps a time
        // of 0 from being divided by.
        return engine::Format("{0:F1}", seconds > 0 ? 1 / seconds : 0);
    }
    // Only Attack is left here, as the caller skips Health. An empty hand shows "0" instead of the
    // bare hand's damage.
    if (!_comparison.Hand().Thing) return "0";
    const auto [least, most] = _parameters.GetFullDamage();
    return engine::Format("{0}-{1}", Nearest(least), Nearest(most));
}
int ArtefactShowerManager::ChangeOf(FightParametersType type) const {
    if (type == FightParametersType::Defence) return _comparison.GetDifferenceArmor();
    if (type == FightParametersType::CritChance) return _comparison.GetDifferenceCrit();
    if (type == FightParametersType::HitSpeed)
        return _comparison.Hand().Thing
                   ? _comparison.GetDifferenceSpeed() + _comparison.GetDifference(FightParametersType::HitSpeed)
                   : 0;
    return _comparison.GetDifferenceDamage();
}

}  // namespace items

SERVICE(items::ArtefactShowerManager)
