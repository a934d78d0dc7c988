#pragma once
// On an element that explains itself by a bubble: a tap raises it beside the element, and it goes with the element.

#include "engine/core/Fields.h"
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"
#include "game/items/bubbles/BesideOf.h"

#include <string>

namespace items {

class BaseObjectDescription;

ENUM(ObjectDescriptionType, None, Standart, Link, Quest, Item, Food, ItemFind)

struct DescriptionClick : engine::Signal<BaseObjectDescription&> {};
struct DescriptionHide : engine::Signal<BaseObjectDescription&> {};

class BaseObjectDescription : public engine::Component {
public:
    void Inject(DescriptionClick* onClick, DescriptionHide* onHide) { _onClick = onClick, _onHide = onHide; }
    virtual ObjectDescriptionType Type() const = 0;
    virtual std::string Name() const { return _name; }  // what it is about
    virtual std::string Icon() const { return _icon; }
    virtual BubbleSide Side() const { return BubbleSide::Nearest; }

    void Show();
    virtual void Dispose();
    bool IsVisible() const { return _isVisible; }
    void OnHide() { _isVisible = false; }

protected:
    void OnDisable() override { Dispose(); }
    std::string _name, _icon;

private:
    DescriptionClick* _onClick = nullptr;
    DescriptionHide* _onHide = nullptr;
    bool _isVisible = false;
};

}  // namespace items
