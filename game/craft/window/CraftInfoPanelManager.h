#pragma once
#include "engine/container/Requests.h"
#include "game/app/save/SavedRecord.h"
#include "game/craft/recipes/Util.h"
#include "game/craft/window/ICrafting.h"

namespace actions {
class Movement;
}
namespace ads {
class AdvertiseShow;
}
namespace app {
class PlayerManager;
struct LevelUpSignal;
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Later;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class PlayerBackpacksManager;
struct Recipe;
}  // namespace items
namespace money {
struct ICoins;
}
namespace offers {
class ThingsInDublons;
}
namespace player {
struct ISkinsDataService;
}
namespace ui {
class UIColorAtlas;
class WindowsController;
struct WindowOpened;
}  // namespace ui
namespace world {
class FlyView;
}

namespace craft {

class CraftCounterService;
class CraftInfoPanel;
class CraftService;
class RecipeModel;
class RecipesState;
class RecipesVariantState;
class VideoCraftSettings;
enum class CraftBlock;
struct IRecipeStudyService;
struct SelectedVariant;

struct SeenVideo {
    std::string For;  // the thing for which he has watched one, until he gets it
    FIELDS(For)
    bool operator==(const SeenVideo&) const = default;
};

struct CraftInfoPanelManagerNeeds {
    using FromContainer = void;
    CraftService& _craftService;
    CraftCounterService& _craftCounterService;
    IRecipeStudyService& _recipeStudyService;
    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    VideoCraftSettings& _videoCraftSettings;
    offers::ThingsInDublons& _thingsInDublons;
    const items::PlayerBackpacksManager& _backpacks;
    money::ICoins& _coins;
    ads::AdvertiseShow& _advertiseShow;
    app::PlayerManager& _playerManager;
    player::ISkinsDataService& _skinsDataService;
    ui::UIColorAtlas& _uiColorAtlas;
    engine::Lazy<actions::Movement> _movement;
    engine::Lazy<world::FlyView> _raft;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windowsController;
    ui::WindowOpened& _windowOpened;
    app::LevelUpSignal& _levelUp;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
    app::SavedRecord<SeenVideo, "craft.video.seen"> _seen;
    engine::Later& _later;
    engine::World& _world;
};

// Tells of the chosen recipe, and makes it.
class CraftInfoPanelManager final : public engine::Extends<ui::PanelManager<CraftInfoPanel>, ICrafting>,
                                    CraftInfoPanelManagerNeeds {
public:
    static constexpr double TIME_FOR_CRAFT = 0.6;  // seconds between two crafts

    CraftInfoPanelManager(CraftInfoPanel* view, CraftInfoPanelManagerNeeds needs);
    std::string Uid() const override { return "CraftStudiedInfo"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;
    void Unlisten() override { PanelManager::Unlisten(); }

private:
    void Draw();  // shows what is chosen now
    void DrawRecipe(RecipeModel& recipe);
    void DrawVariant(const SelectedVariant& selected);
    std::vector<RequirementValue> NeedsOf(const RecipeModel& recipe) const;  // none for a gift
    void DrawButtons(const RecipeModel& recipe, const std::vector<RequirementValue>& requirements);
    CraftBlock BlockFor(const RecipeModel& recipe, bool isFree, bool isEnough) const;
    bool CanPayWithDublons(const items::Recipe& recipe) const;
    void Announce(RecipeModel* recipe);

    static bool IsSingle(const items::Recipe& recipe);
    bool IsResting() const;
    void OnCraft();
    void Make();
    void OnDublonCraft();
    void OnVideoCraft();
    void OnStudy();
    void OnSuccessItemCraft(const items::Recipe& recipe);
    void EndRest();
    void OnNoSpace();

    engine::Ref<RecipeModel> _recipeModel;  // shown now
    bool _isAttached = false;
    const items::Recipe* _resting = nullptr;  // what he has just made
    int _asked = 0;                           // so often meanwhile: each comes in its turn
    double _pressedAt = 0;                    // the latest press that was answered at once
};

}  // namespace craft
