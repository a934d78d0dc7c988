// What code relies on in the tables of the body.

#include "engine/scene/Resources.h"
#include "game/framework/localization/Localization.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/figure/ClothData.h"
#include "game/player/levels/ExpData.h"
#include "game/player/scales/CharacteristicsData.h"
#include "game/player/skills/SkillsData.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace player;

TEST(BodyTables, EffectsEndAndCantBeFarmed) {
    engine::Play game({.Scene = "Game"});
    const auto& effects = game.Get<EffectsData>();
    const auto& scales = game.Get<CharacteristicsData>();
    const auto& texts = game.Get<framework::LocalizationManager>();
    EXPECT_FALSE(effects.GetData("Hunger.forReturnedPlayers")) << "it comes at every start";
    std::set<std::string> uids;
    for (const EffectData& effect : effects.All()) {
        SCOPED_TRACE(effect.Uid);
        EXPECT_TRUE(uids.insert(effect.Uid).second);
        for (const char* text : {"Hint.Header", "Hint.Text"})
            EXPECT_TRUE(effect.View.IsNull() ||
                        texts.Get(text, effect.HintKey) != framework::LocalizationManager::EXEPTION)
                << "its icon tells " << text << "." << effect.HintKey;
        for (const EffectActionData& action : effect.Actions) {
            const bool isHealth = action.Characteristic == "Health";
            const std::string head = EffectsData::GetHead(effect.Uid);
            const bool hurts = isHealth && (action.Type == EffectType::down || action.Value < 0);
            EXPECT_TRUE(!hurts || texts.Get("GameOver.Reason", head) != framework::LocalizationManager::EXEPTION)
                << "who dies of it reads why";
            EXPECT_TRUE(isHealth || scales.Get(action.Characteristic));
            EXPECT_TRUE(action.RepeatTime || effect.Uid.find('.') == std::string::npos || action.Characteristic != head)
                << "two bands could call each other without end";
            using enum EffectType;
            EXPECT_TRUE(!action.IsInvertOnEnd || (!isHealth && (action.Type == increment || action.Type == maxLimit ||
                                                                action.Type == minLimit)));
        }
    }
}

TEST(BodyTables, MealsFeedAndClothesProtect) {
    engine::Play game;
    const auto& effects = game.Get<EffectsData>();
    const auto& clothes = game.Get<ClothData>();
    for (const items::Item& item : game.Get<items::Items>().List) {
        using enum items::ThingClass;
        const bool isWorn = item.Kind >= Hat && item.Kind <= Boots;
        if (items::Consumator::Consumable(item)) {
            const EffectData* meal = effects.GetData(item.Uid.Uid);
            ASSERT_TRUE(meal) << item.Uid.Uid;
            const bool ends = std::ranges::any_of(meal->EndConditions, [](const std::string& event) {
                return event.ends_with(".on") || event.ends_with(".off");
            });
            for (const EffectActionData& action : meal->Actions)
                EXPECT_TRUE(action.RepeatTime == 0 || ends)
                    << item.Uid.Uid << " helps for ever: only events like \"Hunger.norm.off\" end it";
        }
        EXPECT_TRUE(!isWorn || effects.GetArmor(item.Uid.Uid) > 0) << item.Uid.Uid;
        EXPECT_TRUE(!isWorn || clothes.GetCloth(item.Uid.Uid))
            << item.Uid.Uid << " is worn, and can't be seen: ClothData";
    }
}

TEST(BodyTables, EveryLevelAndSkillCanBeReached) {
    engine::Play game;
    const auto& levels = game.Get<ExpData>();
    for (int level = 0; level < levels.LevelMax(); ++level) EXPECT_GT(levels.ForLevel(level), 0) << level;

    SkillsData skills;
    game.Get<engine::Resources>().ReadRecord("tables/SkillsData", skills);
    std::set<std::string> learned;
    for (const SkillValue& skill : skills.Get()) {  // each stands behind what it asks for: no rings
        for (const PreviousSkill& previous : skill.PreviousSkills)
            EXPECT_TRUE(learned.contains(previous.Skill)) << skill.Uid << " after " << previous.Skill;
        learned.insert(skill.Uid);
        for (const SkillLevelValue& level : skill.Levels) EXPECT_LE(level.PlayerLevel, levels.LevelMax());
        for (const SkillEffectType type : skill.Effects) {
            ASSERT_TRUE(skills.GetResAdd(type)) << skill.Uid;
            EXPECT_EQ(skill.Levels.size(), skills.GetResAdd(type)->Percent.size());
            EXPECT_TRUE(skills.GetEffectDescription(type)) << skill.Uid;
        }
    }
}
