#pragma once
#include "engine/scene/Component.h"

namespace chains {

class InteractableSelecter;

// On the object that holds the HUD's layers. It owns the one selecter that all guides share.
class InteractableView final : public engine::Component {
public:
    FIELDS(_selecterPref)
    InteractableSelecter& Selecter();  // made on first use

private:
    engine::Ref<InteractableSelecter> _selecterPref, _selecter;
};

}  // namespace chains
