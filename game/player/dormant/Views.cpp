/*
 * Fills several small views of the player: his level bar, the window for a skill he can't buy yet,
 * the sums of his gear's effects, and the colour of his clothes. They share no state, and each is
 * driven from outside by its setters, save the clothes, which may pick a colour on waking. Effects
 * travel as rows with an icon and a number as text, and the icon serves as the key by which
 * they're added up or removed.
 */
#include "game/player/dormant/Views.h"

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/player/skills/SkillCell.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>
#include <cstdlib>

namespace player {

void LevelSetter::Set(int level, int currentExp, int expForLevel) {
    _levelText->SetText(engine::ToText(level));
    // 120 of 300 fills 0.4 of the bar. A level that needs no experience leaves it empty instead of
    // dividing by zero.
    _levelSlider->SetFillAmount(expForLevel ? static_cast<float>(currentExp) / static_cast<float>(expForLevel) : 0);
}

void SkillBuyNoLevelWindowView::SetNeedLevel(int level) {
    _needLevelTxt->SetText(_localization->GetText("NeedLevel.ForSkill", level));
    _needLevel->SetActive(true), _needSkill->SetActive(false);
    // A missing level can't be fetched elsewhere, so the buy button stays; a missing skill swaps
    // it for the one that leads there.
    ShowGoSkillButton(false);
}
void SkillBuyNoLevelWindowView::SetNeedSkill(const std::string& skill, int level) {
    _needSkillTxt.front()->SetText(engine::Upper(
        _localization->GetText("Skill.Required", engine::Upper(_localization->Get(skill, "SkillName")), level)));
    _needLevel->SetActive(false), _needSkill->SetActive(true);
    ShowGoSkillButton(true);
}
void SkillBuyNoLevelWindowView::ShowGoSkillButton(bool isGo) {
    _goButton->Object().SetActive(isGo), _buyButton->Object().SetActive(!isGo);
}

EffectInCharacterView::Rows EffectInCharacterView::InitData() {
    Rows rows;
    // Every kind starts with a row of "0", so it has a value even when no gear adds to it.
    for (const char* icon : {"sword", "armor_icon", "heat_icon", "frost_icon"}) {
        rows.emplace_back();
        rows.back().Icon = icon, rows.back().Value = "0";
    }
    return rows;
}
// Joins the rows that have the given row's icon into one; the number in the given row itself isn't
// counted unless it's also in the list. Empty if no row matches.
std::optional<WindowView> EffectInCharacterView::Sum(const Rows& rows, const WindowView& row) {
    std::optional<int> sum;
    for (const WindowView& each : rows) {
        if (each.Icon != row.Icon) continue;
        const int value = std::atoi(each.Value.c_str());
        // Weapons don't add up, as the best one counts: swords of 5 and 8 give 8, while armour of
        // 5 and 8 gives 13.
        sum = !sum ? value : row.Icon == "sword" ? std::max(*sum, value) : *sum + value;
    }
    if (!sum) return std::nullopt;
    WindowView result;
    result.Icon = row.Icon, result.Value = engine::ToText(*sum);
    return result;
}
void EffectInCharacterView::RemoveAll(Rows& rows, const WindowView& row) {
    // The icon is copied, because the given row may lie in the very list whose elements are moved
    // about here.
    std::erase_if(rows, [icon = row.Icon](const WindowView& each) { return each.Icon == icon; });
}

namespace {
constexpr engine::Color Of(float r, float g, float b) { return {r / 255, g / 255, b / 255, 1}; }
}  // namespace
const std::array<engine::Color, 5> ClothColor::Colors{Of(185, 150, 70), Of(88, 150, 72), Of(230, 139, 62),
                                                      Of(185, 34, 31), Of(189, 185, 70)};

void ClothColor::Awake() {
    // Without a random source the clothes keep their colour until SetColor is called.
    if (_random) SetColor(_random->Int(0, static_cast<int>(Colors.size())));
}
void ClothColor::SetColor(int index) {
    // One block serves all renderers below, so the parts match. An index outside 0 to 4 throws
    // before any of them is touched.
    const auto block = std::make_shared<engine::PropertyBlock>();
    block->SetColor("_Color", Colors.at(index));
    for (auto* renderer : Object().GetAllBelow<engine::MeshRenderer>()) renderer->SetProperties(block);
}

}  // namespace player

COMPONENT(player::LevelSetter)
COMPONENT(player::SkillBuyNoLevelWindowView)
COMPONENT(player::EffectInCharacterView)
COMPONENT(player::ClothColor)
