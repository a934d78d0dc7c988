#pragma once
#include "engine/container/Requests.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"

#include <vector>

namespace app {
struct AddItemGroup;
struct PutInPlayer;
}  // namespace app
namespace craft {
struct IRecipeStudyService;
}
namespace framework {
class LocalizationManager;
struct PlaySoundSignal;
}  // namespace framework
namespace npc {
class BuyDefineManager;
class RepairArtefactManager;
}  // namespace npc
namespace player {
class EffectsData;
struct IHealth;
}  // namespace player

namespace items {

class ActionWithItemsView;
class BagWindowManager;
class ContainersFactory;
class PlayerBackpacksManager;
class SelectableBackpackGetter;
class SelectionManager;
struct Cell;
struct IStorage;
struct Item;

struct ActionWithItemsManagerNeeds {
    using FromContainer = void;
    SelectionManager& _selection;
    PlayerBackpacksManager& _playerBackpacks;
    ContainersFactory& _containersFactory;
    engine::Lazy<BagWindowManager> _bagWindow;
    SelectableBackpackGetter& _selectableBackpackGetter;
    npc::BuyDefineManager* _buyDefineManager;
    npc::RepairArtefactManager* _repairArtefactManager;
    craft::IRecipeStudyService* _recipeStudyService;
    player::EffectsData& _effects;
    player::IHealth& _health;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    app::PutInPlayer& _putInPlayer;
    app::AddItemGroup& _addItemGroup;
    framework::PlaySoundSignal& _playSound;
};

// Decides what a thing can be used for, and does it. Whoever shows a button for it asks here.
class ActionWithItemsManager final : public engine::Implements<engine::ITickable>, ActionWithItemsManagerNeeds {
public:
    explicit ActionWithItemsManager(ActionWithItemsManagerNeeds needs);
    void AttachView(ActionWithItemsView& view);
    void DetachView(ActionWithItemsView& view);
    void Tick() override;

    // For the picked cell, or any other that a window describes.
    std::string GetCellUseText(const Cell* cell) const;
    bool IsEnableUseButton(const Cell* cell) const;
    void UseSelector(Cell* cell);

    static bool IsBackpackWithItems(const IStorage* storage, const PlayerBackpacksManager& playerBackpacks,
                                    const Item* item);
    static bool IsBagWithItems(const Cell& cell, ContainersFactory& factory);

private:
    bool IsWorn(const Cell* cell) const;
    bool IsEnableRemoveButton() const;
    bool IsEnableSplitButton() const;
    IStorage* SplitStorage() const;
    void Equip(Cell& cell);
    void Take(Cell& cell);
    void OnRemove();
    void OnRemoveYes();
    void OnSplit();

    ui::OpenSignal<ui::YesNoPopupManagerData> _ask;
    std::vector<engine::Ref<ActionWithItemsView>> _views;
    int _selectedIndex = -1;  // to be removed, once the player has agreed
    engine::Ref<IStorage> _selectedStorage;
};

}  // namespace items
