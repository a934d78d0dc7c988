#pragma once
// On an element that shows a thing: a tap raises a small bubble beside it, which goes with the element.

#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

#include <string>

namespace items {

class ItemObjectFindDescription;
struct Item;

struct DescriptionClick : engine::Signal<ItemObjectFindDescription&> {};
struct DescriptionHide : engine::Signal<ItemObjectFindDescription&> {};

class ItemObjectFindDescription final : public engine::Component, public engine::IPointerClick {
public:
    void Inject(DescriptionClick* onClick, DescriptionHide* onHide) { _onClick = onClick, _onHide = onHide; }
    void SetItem(const Item* item);  // none: a tap tells nothing
    void SetItem(const std::string& name, const std::string& icon) { _name = name, _icon = icon; }
    const std::string& Name() const { return _name; }
    const std::string& Icon() const { return _icon; }
    void OnPointerClick(engine::PointerEvent&) override;

private:
    void OnDisable() override;
    DescriptionClick* _onClick = nullptr;
    DescriptionHide* _onHide = nullptr;
    std::string _name, _icon;
};

}  // namespace items
