/*
 * Declares the activity of holding and using the recall hook, together with the services it needs.
 * Its state is two flags and a counter: Show raises both flags, the end of the drawing lowers
 * _isLifting, and Disable lowers both. Check reports the hook as available from the moment drawing
 * starts, while Act refuses until it is over.
 */
#pragma once
#include "game/actions/activities/AActivity.h"

namespace app {
struct AddItemMessage;
struct PlayerOutRaft;
}  // namespace app
namespace craft {
struct ICraftStaminaManager;
}
namespace items {
class Items;
}
namespace ui {
struct AlertsShow;
class WindowsController;
}  // namespace ui
namespace world {
class RecallManager;
class RecallSettings;
struct UpToRaft;
namespace recall {
struct Enable;
}
}  // namespace world

namespace actions {

class ArmsDrawer;

// These are references, so each service must outlive the hook.
struct RecallHookNeeds {
    using FromContainer = void;
    ArmsDrawer& _arms;
    world::RecallManager& _recall;
    world::RecallSettings& _settings;
    craft::ICraftStaminaManager& _stamina;
    items::Items& _items;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alertsShow;
    app::AddItemMessage& _addItemMessage;
    world::recall::Enable& _enableRecall;
    app::PlayerOutRaft& _playerOutRaft;
    world::UpToRaft& _upToRaft;
};

// Calls the portal to where he stands, for craft stamina.
class RecallHook final : public engine::Extends<AActivity, IActivityNonThing>, RecallHookNeeds {
public:
    explicit RecallHook(RecallHookNeeds needs);
    std::string Icon() const override { return "Hook"; }
    int Priority() const override { return 200; }
    std::string ActionTextForAim() const override { return "Act.CallPortal"; }
    bool Check() override { return _isHolding; }  // it is in his hands
    bool CostsStamina() const override { return true; }
    bool Act(items::Cell* cell) override;
    void Refresh() override;
    void Disable() override;

private:
    void Show();
    bool Summon();
    void OfferStamina();

    // _isLifting is true only while _isHolding is too.
    bool _isHolding = false, _isLifting = false;
    // Counts only calls that lacked stamina.
    int _failedRecalls = 0;  // in a row
};

}  // namespace actions
