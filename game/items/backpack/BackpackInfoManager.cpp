#include "game/items/backpack/BackpackInfoManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <cstdlib>

namespace items {

void UIBackpackInfoPanel::Listen(engine::Callback<> onClose, engine::Callback<> onDublons) {
    _close->Listen(onClose), _ok->Listen(onClose);
    _dublons->Listen(std::move(onDublons));
    ListenClose(std::move(onClose));
}
void UIBackpackInfoPanel::Unlisten() { _close->Unlisten(), _ok->Unlisten(), _dublons->Unlisten(); }
void UIBackpackInfoPanel::SetText(const std::string& level, const std::string& slots, int cost) {
    _backpackLevel->SetText(level);
    _slots->SetText(slots);
    _cost->SetText(engine::ToText(cost));
}
void UIBackpackInfoPanel::InventoryFull(bool full) {
    _ok->Object().SetActive(full);
    _dublons->Object().SetActive(!full);
}

void BackpackInfoManager::Show() {
    Extends::Show();
    const StorageModel* model = _settings.GetModel("Backpack");
    if (!model || model->Levels.empty()) return;
    const int size = _playerBackpacks.GetBackpackStorage().Length(), levels = static_cast<int>(model->Levels.size());
    const StorageModel::Level* next = model->Next(size);
    const auto level = next ? next - model->Levels.data() : levels;
    _view->SetText(engine::Format("{0}/{1}", level, levels),
                   engine::Format("{0}/{1}", size, std::max(size, model->Levels.back().Size)),
                   next ? std::abs(next->Cost) : 0);
    _view->InventoryFull(!next);
}
void BackpackInfoManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }}, {this, &BackpackInfoManager::OnDublons});
}
void BackpackInfoManager::OnDublons() {
    const StorageModel* model = _settings.GetModel("Backpack");
    const StorageModel::Level* next = model ? model->Next(_playerBackpacks.GetBackpackStorage().Length()) : nullptr;
    if (!next) return;
    _dublons.DublonSubtract.Fire(std::abs(next->Cost),
                                 {this,
                                  [this] {
                                      _inventoryNext.Fire();
                                      _windows.Close<BackpackInfoManager>();
                                  }},
                                 {}, "backpack_extension");
}

class BackpackInfoInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<UIBackpackInfoPanel>("BackpackInfo");
        Bind<BackpackInfoManager>();
    }
};

}  // namespace items

COMPONENT(items::UIBackpackInfoPanel)
SERVICE(items::BackpackInfoManager)
INSTALLER_OF("Game", items::BackpackInfoInstaller)
