#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "game/ui/highlight/IInteractableWindow.h"

namespace chains {

class InteractableSelecter;

// On the object that holds the HUD's layers: the window in which all others lie. It owns the one selecter that all
// guides share.
class InteractableView final : public engine::Component, public ui::IInteractableWindow {
public:
    FIELDS(_selecterPref)
    InteractableSelecter& Selecter();  // made on first use
    std::string WindowUid() const override { return "Main"; }
    bool IsActive() const override { return Object().Active(); }
    void Listen(engine::Callback<>) override {}  // it never comes or goes
    void Unlisten() override {}

private:
    engine::Ref<InteractableSelecter> _selecterPref, _selecter;
};

}  // namespace chains
