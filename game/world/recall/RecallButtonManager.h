#pragma once
#include "engine/container/Requests.h"
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/Panels.h"

namespace actions {
class ActivityController;
class Movement;
class RecallHook;
}  // namespace actions
namespace engine {
class Group;
class Image;
}  // namespace engine
namespace items {
class DurabilityDamageResolver;
class PlayerBackpacksManager;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace world {

namespace recall {
struct Enable;
}
class RecallGate;

class RecallButtonView final : public ui::AbstractPanel {
public:
    void Inject(items::DurabilityDamageResolver* colors) { _colors = colors; }
    FIELDS_AFTER(ui::AbstractPanel, _button, _icon, _cGroup, _staminaIcon, _hintButton, _durability)
    void Listen(engine::Callback<> click);
    void Show(bool on);
    void SetEnable(bool on);
    void SetIcon(const std::string& uid, bool withStamina);
    void SetDurability(float share);  // 0 hides it

private:
    engine::Ref<ui::UISimpleButton> _button;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Group> _cGroup;
    engine::Ref<engine::Image> _durability;
    engine::Ref<engine::SceneObject> _staminaIcon, _hintButton;  // the last tells why it is blocked
    items::DurabilityDamageResolver* _colors = nullptr;
};

struct RecallButtonManagerNeeds {
    using FromContainer = void;
    engine::Lazy<actions::Movement> _player;
    engine::Lazy<actions::ActivityController> _activities;
    engine::Lazy<actions::RecallHook> _hook;
    engine::Lazy<items::PlayerBackpacksManager> _backpacks;
    RecallGate& _gate;
    recall::Enable& _enableRecall;
};

// The HUD's button for the hook that calls the portal. With the hook in hand it shows what he held before, and
// how worn that is.
class RecallButtonManager final
    : public engine::Extends<ui::PanelManager<RecallButtonView>, ui::IHud, engine::ITickable>,
      RecallButtonManagerNeeds {
public:
    RecallButtonManager(RecallButtonView* view, RecallButtonManagerNeeds needs)
        : Extends(view), RecallButtonManagerNeeds(needs) {}
    std::string Uid() const override { return "RecallButton"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void RefreshBlock(bool on) { _isOn = on; }
    void Tick() override;

private:
    void OnRecall();
    bool IsHookInHand() const;
    bool _isOn = true;
};

}  // namespace world
