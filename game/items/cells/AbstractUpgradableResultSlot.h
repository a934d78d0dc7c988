#pragma once
#include "engine/scene/Component.h"
#include "game/ui/hints/HintStatusComponent.h"

namespace items {

struct Item;

// Shows a thing and how many are needed. The game has several looks of it.
class AbstractUpgradableResultSlot : public engine::Component, public ui::IUpgradableResultSlot {
public:
    static constexpr int Unknown = -1;  // how many the player has isn't told

    virtual const items::Item* Item() const = 0;
    virtual int Rare() const = 0;
    virtual void Set(const items::Item& item, int count, int rare = 0, int currentAmount = Unknown) = 0;
    virtual void Show(bool on) { Object().SetActive(on); }
};

}  // namespace items
