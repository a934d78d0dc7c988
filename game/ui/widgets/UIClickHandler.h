#pragma once
#include "engine/gui/PointerEvents.h"
#include "engine/time/Value.h"

namespace ui {

// Hands each click on to whoever listens.
class UIClickHandler : public engine::Component, public engine::IPointerClick {
public:
    const engine::Stream<engine::PointerEvent&>& OnClick() const { return _onClick; }
    void OnPointerClick(engine::PointerEvent& event) override { _onClick.Fire(event); }

private:
    engine::Stream<engine::PointerEvent&> _onClick;
};

}  // namespace ui
