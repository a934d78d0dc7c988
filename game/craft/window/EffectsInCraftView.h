#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

#include <string>
#include <vector>

namespace actions {
class WeaponModels;
}
namespace items {
class EffectInfoView;
class Items;
struct IPlayerParameters;
}  // namespace items

namespace craft {

// What a tool, weapon or piece of clothing is good for: damage, armour, durability.
class EffectsInCraftView : public engine::Component {
public:
    void Inject(actions::WeaponModels& weapons, items::Items& items, items::IPlayerParameters& player) {
        _weaponsData = &weapons, _itemsData = &items, _playerParameters = &player;
    }
    FIELDS(_effects)
    void Set(const std::string& item, int rare);
    void DisableAllEffects() { Object().SetActive(false); }

private:
    std::vector<engine::Ref<items::EffectInfoView>> _effects;
    actions::WeaponModels* _weaponsData = nullptr;
    items::Items* _itemsData = nullptr;
    items::IPlayerParameters* _playerParameters = nullptr;
};

}  // namespace craft
