#pragma once
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace app {
struct AddSpecialItem;
struct ScreenStateChange;
}  // namespace app

namespace loot {

// Opens the window of a chest with dublons when one was caught. Nobody binds it yet: there is no such window.
class DublonChestOpenController final : public engine::Implements<engine::IInitializable, engine::ILateDisposable> {
public:
    DublonChestOpenController(app::AddSpecialItem& addSpecialItem, app::ScreenStateChange& stateChange,
                              ui::OpenSignal<> dublonChest)
        : _addSpecialItem(addSpecialItem), _stateChange(stateChange), _dublonChest(std::move(dublonChest)) {}
    void Initialize() override;
    void LateDispose() override;

private:
    void OpenDublonContainer(const std::string& uid);
    app::AddSpecialItem& _addSpecialItem;
    app::ScreenStateChange& _stateChange;
    const ui::OpenSignal<> _dublonChest;
};

}  // namespace loot
