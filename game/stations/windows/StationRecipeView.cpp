/*
 * Shows one entry in several looks, each a block of its own, and reports taps with the entry's
 * uid. All blocks get the same content, so choosing an entry only switches which block is active.
 */
#include "game/stations/windows/StationRecipeView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/RareView.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/support/UISupport.h"

namespace stations {

void StationRecipeBlock::Set(const std::string& name, const std::string& sprite, int rarity) {
    _name->SetText(name);
    _rareView->Show(rarity);
    ui::UISupport::SetSprite(_icon.Get(), sprite);
}
void StationRecipeBlock::Listen(engine::Callback<const std::string&> action, const std::string& recipe) {
    _onClick = std::move(action);
    _recipe = recipe;
}
void StationRecipeBlock::OnPointerClick(engine::PointerEvent&) {
    GetWorld().Get<ui::InterfaceSounds>().Play("Click");
    // Passes the uid stored by Listen(), which therefore has to come before the first tap.
    _onClick(_recipe);
}

std::vector<StationRecipeBlock*> StationRecipeView::Blocks() const {
    return Object().GetAllBelow<StationRecipeBlock>(engine::Inactive::Include);
}
void StationRecipeView::SetType(StationLevelType type) {
    // Selected isn't remembered, so Deselect() finds the way back: an Upgrade entry that was
    // selected becomes Upgrade again.
    if (type != StationLevelType::Selected) _currentType = type;
    for (StationRecipeBlock* block : Blocks()) block->Object().SetActive(block->Type == type);
}
void StationRecipeView::Set(const std::string& name, const std::string& icon, const std::string& uid, int rarity) {
    Uid = uid;
    for (StationRecipeBlock* block : Blocks()) block->Set(name, icon, rarity);
}
void StationRecipeView::Listen(engine::Callback<const std::string&> action) {
    // Each block copies Uid now, so Set() has to come first.
    for (StationRecipeBlock* block : Blocks()) block->Listen(action, Uid);
}

}  // namespace stations

COMPONENT(stations::StationRecipeBlock)
COMPONENT(stations::StationRecipeView)
