#pragma once
// Elements that would explain themselves by a bubble. In the game a tap on a thing opens its popup.

#include "game/items/bubbles/BaseObjectDescription.h"

namespace engine {
class Text;
}

namespace items {

class BaseDescription;
struct Item;

// A piece of the HUD.
class ObjectDescription final : public BaseObjectDescription, public engine::IPointerDown {
public:
    FIELDS(_name, _icon)
    ObjectDescriptionType Type() const override { return ObjectDescriptionType::Standart; }
    BubbleSide Side() const override { return BubbleSide::AboveOrBelow; }
    void OnPointerDown(engine::PointerEvent&) override { Show(); }
};

// A task: the second tap takes the bubble away.
class QuestObjectDescription final : public BaseObjectDescription, public engine::IPointerDown {
public:
    FIELDS(_name, _icon)
    ObjectDescriptionType Type() const override { return ObjectDescriptionType::Quest; }
    BubbleSide Side() const override { return BubbleSide::LeftOrRight; }
    void OnPointerDown(engine::PointerEvent&) override { IsVisible() ? Dispose() : Show(); }
};

class ItemObjectDescription : public BaseObjectDescription, public engine::IPointerClick {
public:
    ObjectDescriptionType Type() const override { return ObjectDescriptionType::Item; }
    std::string Name() const override;
    std::string Icon() const override;
    void SetItem(const items::Item* item) { _item = item; }
    void OnPointerClick(engine::PointerEvent&) override { Click(); }

protected:
    void Click();

private:
    const items::Item* _item = nullptr;
};

// What a recipe makes: a short tap chooses it, a long one explains it.
class CraftObjectDescription final : public ItemObjectDescription,
                                     public engine::IPointerDown,
                                     public engine::IPointerUp,
                                     public engine::IDragBegin {
public:
    void OnPointerDown(engine::PointerEvent&) override;
    void OnPointerUp(engine::PointerEvent&) override { _needClick = false; }
    void OnBeginDrag(engine::PointerEvent&) override { _needClick = false; }
    void OnPointerClick(engine::PointerEvent&) override {}

private:
    void Update() override;
    double _pressTime = 0;
    bool _needClick = false;
};

// Stands where a link of a bubble's text was tapped.
class LinkObjectDescription final : public BaseObjectDescription {
public:
    ObjectDescriptionType Type() const override { return ObjectDescriptionType::Link; }
    BubbleSide Side() const override { return BubbleSide::AboveOrBelow; }
    void ShowLink(const std::string& link, BaseDescription& from);
    void Dispose() override;  // and the bubble with the link

private:
    engine::Ref<BaseDescription> _from;
};

// On the text of a bubble that has links.
class LinkComponent final : public engine::Component, public engine::IPointerClick {
public:
    FIELDS(_linkObject, _descr)
    void OnPointerClick(engine::PointerEvent& event) override;

private:
    engine::Ref<LinkObjectDescription> _linkObject;
    engine::Ref<BaseDescription> _descr;
};

}  // namespace items
