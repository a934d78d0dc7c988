#pragma once
#include "engine/gui/PointerEvents.h"

#include <string>

namespace items {

struct NewDescriptionsSignal;

// On an element that shows an item: a tap tells about it. In a list that scrolls, a drag doesn't.
class DescriptionsClicker : public engine::Component, public engine::IPointerClick {
public:
    void Inject(NewDescriptionsSignal* signal) { _signal = signal; }
    void Click();
    void OnPointerClick(engine::PointerEvent&) override {
        if (_needClick) Click();
    }

protected:
    void Awake() override;

private:
    NewDescriptionsSignal* _signal = nullptr;
    bool _needClick = true;
};

// For elements that know no cell.
class DescriptionsClickerWithItem final : public DescriptionsClicker {
public:
    std::string ItemUid;
    FIELDS(ItemUid)
};

}  // namespace items
