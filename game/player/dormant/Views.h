#pragma once
// Views that no window shows.

#include "game/craft/window/EffectsInCraftView.h"
#include "game/player/effects/WindowView.h"
#include "game/player/skills/SkillBuyWindowManager.h"

#include <array>
#include <optional>

namespace engine {
class Image;
class Random;
}  // namespace engine

namespace player {

class LevelSetter final : public engine::Component {
public:
    FIELDS(_levelText, _levelSlider)
    void Set(int level, int currentExp, int expForLevel);

private:
    engine::Ref<engine::Text> _levelText;
    engine::Ref<engine::Image> _levelSlider;
};

// Tells one thing that is missing, and has one way: to that skill, or to buy.
class SkillBuyNoLevelWindowView final : public SkillBuyWindowView {
public:
    FIELDS_AFTER(SkillBuyWindowView)
    void SetNeedLevel(int level);
    void SetNeedSkill(const std::string& skill, int level);
    void ShowGoSkillButton(bool isGo);
};

// Sums up what all worn things do.
class EffectInCharacterView final : public craft::EffectsInCraftView {
public:
    FIELDS_AFTER(craft::EffectsInCraftView)
    using Rows = std::vector<WindowView>;
    static Rows InitData();
    static std::optional<WindowView> Sum(const Rows& rows, const WindowView& row);  // all with the sign of `row`
    static void RemoveAll(Rows& rows, const WindowView& row);
};

// Gives cloth one of five colours, by chance.
class ClothColor final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    void SetColor(int index);
    void Describe(engine::Fields&) {}
    static const std::array<engine::Color, 5> Colors;

private:
    void Awake() override;
    engine::Random* _random = nullptr;
};

}  // namespace player
