#pragma once
// Each handler knows which thing its kind of element shows.

#include "game/items/descriptions/NewDescriptionsStarter.h"
#include "game/items/storage/Cell.h"

namespace ads {
class AnalyticsRaft;
}

namespace items {

class ItemDescriptionWindowManager;
class Items;

struct ItemHandlerNeeds {
    using FromContainer = void;
    ItemDescriptionWindowManager& _window;
    Items& _items;
    ads::AnalyticsRaft& _analytics;
};

class AbstractItemHandler : public engine::Implements<IDescriptionHandler>, protected ItemHandlerNeeds {
public:
    explicit AbstractItemHandler(ItemHandlerNeeds needs) : ItemHandlerNeeds(needs) {}
    bool Check(engine::SceneObject& element) override { return Get(element) != nullptr; }
    void Act(engine::SceneObject& element, ClickType type) override;

protected:
    virtual Cell* Get(engine::SceneObject& element) = 0;  // what it shows, or none
    virtual bool WithoutUseButton() const { return true; }
    Cell* Made(const Item* item, int quantity = 1, int durability = 0, int rare = 0, int stars = 0);

private:
    Cell _made;  // for elements without a cell of their own
};

class ItemHandler final : public AbstractItemHandler {  // a cell of the player's things
public:
    using AbstractItemHandler::AbstractItemHandler;

private:
    Cell* Get(engine::SceneObject& element) override;
    bool WithoutUseButton() const override { return false; }
};
class ItemHandler2 final : public AbstractItemHandler {  // what something costs or gives
public:
    using AbstractItemHandler::AbstractItemHandler;

private:
    Cell* Get(engine::SceneObject& element) override;
};
class ItemHandler3 final : public AbstractItemHandler {  // what is sold
public:
    using AbstractItemHandler::AbstractItemHandler;

private:
    Cell* Get(engine::SceneObject& element) override;
};
class ItemHandler4 final : public AbstractItemHandler {  // anything else
public:
    using AbstractItemHandler::AbstractItemHandler;

private:
    Cell* Get(engine::SceneObject& element) override;
};

}  // namespace items
