#pragma once
#include "engine/core/Global.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <memory>

namespace engine {
class Image;
class Random;
struct Sprite;
}  // namespace engine
namespace framework {
struct IDataService;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class CrossPromoWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _image, _close, _ok)
    void Listen(engine::Callback<> onClose, engine::Callback<> onOk);
    void Unlisten() override;
    void SetImage(std::shared_ptr<engine::Sprite> picture);

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<ui::UISimpleButton> _close, _ok;
};

// Shows one of our other games, by its number.
class CrossPromoWindowManager final
    : public engine::Extends<ui::WindowManager<CrossPromoWindowView>, ui::IPopUp, ui::IOpen<int>> {
public:
    explicit CrossPromoWindowManager(CrossPromoWindowView* view) : Extends(view) {}
    void Open(int app) override { _app = app; }
    void Listen() override;

private:
    void OnClose();
    void OnOk();
    int _app = 0;
};

class CrossPromoWindowStarterTransitions final : public engine::Implements<> {
public:
    explicit CrossPromoWindowStarterTransitions(ui::WindowsController& windows)
        : CrossPromo(windows.Window<CrossPromoWindowManager, int>()) {}
    const ui::OpenSignal<int> CrossPromo;
};

// Opens that window at each n-th chance, once in a run. The manifest tells n. No installer binds it yet.
class CrossPromoWindowStarter final : public engine::Implements<> {
public:
    using Transitions = CrossPromoWindowStarterTransitions;
    CrossPromoWindowStarter(Transitions& transitions, framework::IDataService& dataService, engine::Random& random)
        : _transitions(transitions), _dataService(dataService), _random(random) {}
    void Start();

private:
    Transitions& _transitions;
    framework::IDataService& _dataService;
    engine::Random& _random;
    static inline engine::Global<bool> wasOffered{false};
};

}  // namespace menus
