#include "game/player/effects/EffectsData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace player {
namespace {

int Raised(int value, float share) {
    const double more = engine::Round(static_cast<double>(share) * value);
    return static_cast<int>(std::min<double>(value + more, std::numeric_limits<int>::max()));
}

}  // namespace

void EffectsData::ForgetChanges() {
    for (std::size_t effect = 0; effect < _effects.size(); ++effect)
        std::copy(_effects[effect].Actions.begin(), _effects[effect].Actions.end(),
                  _copyEffects[effect].Actions.begin());
}

const EffectData* EffectsData::GetOnStart(const std::string& signal) const {
    return signal.ends_with(".on") ? GetData(signal.substr(0, signal.size() - 3)) : nullptr;
}
const EffectData* EffectsData::GetData(const std::string& uid) const {
    return engine::FindBy(_copyEffects, &EffectData::Uid, uid);
}

std::vector<const EffectData*> EffectsData::GetRealTimeEffects() const {
    std::vector<const EffectData*> found;
    for (const EffectData& effect : _copyEffects)
        if (std::ranges::any_of(effect.Actions, &EffectActionData::IsRealTime)) found.push_back(&effect);
    return found;
}

int EffectsData::GetArmor(const std::string& item) const {
    const EffectData* effect = GetData(item);
    if (!effect || effect->Actions.empty()) return 0;
    if (auto* action = engine::FindBy(effect->Actions, &EffectActionData::Characteristic, std::string("Armor")))
        return action->Value;
    engine::LogWarningOnce("Не определено значение защиты для одежды " + item);
    return 0;
}

int EffectsData::Gives(const std::string& item, const std::string& scale) const {
    const EffectData* effect = GetData(item);
    const auto* action = effect ? engine::FindBy(effect->Actions, &EffectActionData::Characteristic, scale) : nullptr;
    return action ? std::max(action->Value, 0) : 0;
}

std::vector<WindowView> EffectsData::GetWindowView(const std::string& item) const {
    std::vector<WindowView> lines;
    if (const EffectData* effect = GetData(item))
        for (const EffectActionData& action : effect->Actions) {
            const bool isLimit = action.Type == EffectType::maxLimit || action.Type == EffectType::minLimit;
            WindowView line;
            line.Localization = action.Localization, line.Icon = action.Icon;
            line.Value = engine::ToText(isLimit ? action.Goal : action.Value);
            lines.push_back(std::move(line));
        }
    return lines;
}

template <class F>
void EffectsData::Change(const std::string& uid, float coef, F concerns) {
    EffectData* copy = engine::FindBy(_copyEffects, &EffectData::Uid, uid);
    if (coef == 1 || !copy) return;
    const EffectData& base = _effects[static_cast<std::size_t>(copy - _copyEffects.data())];
    for (std::size_t each = 0; each < base.Actions.size(); ++each) {
        const EffectActionData& written = base.Actions[each];
        if (!concerns(written)) continue;
        copy->Actions[each].Goal = Raised(written.Goal, std::abs(coef - 1));
        copy->Actions[each].Value = Raised(written.Value, std::abs(coef - 1));
    }
}
void EffectsData::ChangeEffectOnCoef(const std::string& uid, float coef,
                                     const std::vector<std::string>& characteristics) {
    Change(uid, coef, [&](const EffectActionData& action) {
        return std::find(characteristics.begin(), characteristics.end(), action.Characteristic) !=
               characteristics.end();
    });
}
void EffectsData::ChangeAllEffectOnCoef(const std::string& uid, float coef) {
    Change(uid, coef, [](const EffectActionData&) { return true; });
}

}  // namespace player

TABLE(player::EffectsData, "EffectsData")
