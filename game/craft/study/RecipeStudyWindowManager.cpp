/*
 * Shows what has just been learned: the product with its name and icon, the blueprint it came
 * from, and the colour of a variant if it has one. The manager's Open gathers these from the
 * recipe's row and the skin data and gives them to the window. The close buttons are armed through
 * an animator callback rather than at once, so opening and becoming closable are two separate
 * steps.
 */
#include "game/craft/study/RecipeStudyWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/recipes/RecipeModel.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/table/Items.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/player/figure/UIColorAtlas.h"
#include "game/ui/support/AnimatorStateActionOnExit.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace craft {

void RecipeStudyWindow::Listen(engine::Callback<> close) {
    auto arm = [this, close = std::move(close)] {
        // The callback can come when the window is no longer active; arming the buttons then would
        // leave listeners on a hidden window.
        if (!Object().ActiveInScene()) return;
        // Copied for each button and again for ListenClose, so the captured original stays whole
        // if arm runs more than once.
        for (auto& button : _closeButtons) button->Listen(close);
        ListenClose(close);
    };
    ui::AnimatorStateActionOnExit::Listen(Get<engine::Animator>(), {this, arm});
}
void RecipeStudyWindow::Unlisten() {
    for (auto& button : _closeButtons) button->Unlisten();
}
void RecipeStudyWindow::Set(const std::string& item, const std::string& icon, const std::string& blueprint) {
    // The text key is the item's uid with a suffix: "Hat" gives "Hat.Name".
    _itemNameTextLocalization->Set(item + ".Name");
    ui::UISupport::SetSprite(_icon.Get(), icon);
    for (auto& each : _blueprints) ui::UISupport::SetSprite(each.Get(), blueprint);
}

void RecipeStudyWindowManager::Open(RecipeModel* recipe) {
    const items::Recipe& row = *recipe->DbValue;
    std::string blueprint;  // the first, or else the first thing that the study took
    for (const items::StudyRequirement& each : row.StudyRequirements) {
        const items::Item* item = _items.Get(each.Thing);
        if (!item) continue;
        // The first icon found is a stopgap that a real blueprint replaces. For wood, blueprint,
        // cloth it is set to the wood's, then to the blueprint's, and the loop ends before cloth.
        if (blueprint.empty() || item->Kind == items::ThingClass::Blueprint) blueprint = item->Icon;
        if (item->Kind == items::ThingClass::Blueprint) break;
    }
    _view->Set(row.Result.Thing.Uid, row.Result.Item ? row.Result.Item->Icon : "", blueprint);

    const player::SkinValue* skin = _skinsDataService.TryGetSkin(recipe->Uid);
    ui::UIColorAtlas::SpriteMaterial paint;
    // TryGet fills paint, which is used further down only if this is true. A recipe without a skin
    // doesn't ask the atlas at all.
    const bool isPainted = skin && _uiColorAtlas.TryGet(_view->GetWorld(), skin->Icon, paint);
    // Set in both cases, so that the colour of an earlier recipe doesn't stay on the next one.
    _view->Paint().Object().SetActive(isPainted);
    if (!isPainted) return;
    _view->Paint().SetSprite(paint.Sprite);
    _view->Paint().SetMaterial(paint.Material);
}
void RecipeStudyWindowManager::Listen() {
    _view->Listen({this, [this] { _windows.Close<RecipeStudyWindowManager>(); }});
    _rootWindowOpened.Fire("", false);  // the buttons at the side go meanwhile
}

}  // namespace craft

SERVICE(craft::RecipeStudyWindowManager)
TRAIT(craft::RecipeStudyWindowManager, ui::RequiredPauseSettings())
COMPONENT(craft::RecipeStudyWindow)
