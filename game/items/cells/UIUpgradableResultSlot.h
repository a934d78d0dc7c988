#pragma once
#include "game/items/cells/AbstractUpgradableResultSlot.h"

#include <string>

namespace engine {
class Image;
class SceneObject;
class Text;
}  // namespace engine

namespace items {

class RareView;

// Shows a thing's icon with "have/need", in red when there are too few.
class UIUpgradableResultSlot : public AbstractUpgradableResultSlot {
public:
    FIELDS_AFTER(AbstractUpgradableResultSlot, _image, _count, _rareView, _lack, _itemAlphaThenNotEnough)

    const items::Item* Item() const override { return _item; }
    int Rare() const override { return _rare; }
    void Set(const items::Item& item, int count, int rare = 0, int currentAmount = Unknown) override;
    void Set(const std::string& icon, int quantity, int rare = 0);
    void SetRare(int rare);  // -1 shows none
    void IconsSet(const std::string& icon);

protected:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _count;
    engine::Ref<RareView> _rareView;
    engine::Ref<engine::SceneObject> _lack;  // a frame around what he has too few of
    float _itemAlphaThenNotEnough = 0.4f;
    const items::Item* _item = nullptr;
    int _rare = 0;
};

}  // namespace items
