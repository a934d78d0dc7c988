#pragma once
// How somebody is dressed and armed by uids of items. People bring their looks with them, so nothing calls this yet.

#include "engine/scene/SceneObject.h"
#include "game/framework/tables/Table.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
class Figure;
}
namespace items {
class Items;
}
namespace player {
class ClothData;
}

namespace npc {

struct EquipWeaponPrefab {
    std::string Uid;           // the item's
    int ToolId = 0;            // of the animator
    std::string WeaponPrefab;  // a template; may be empty
    bool IsLeftHand = false;
    FIELDS(Uid, ToolId, WeaponPrefab, IsLeftHand)
};
class EquipWeaponPrefabs final : public engine::Trackable {
public:
    FIELDS(_prefabs)
    const EquipWeaponPrefab* GetWeapon(const std::string& uid) const;
    int GetToolId(const std::string& uid) const;  // 0 for an unknown one
    const std::vector<EquipWeaponPrefab>& GetAll() const { return _prefabs; }

private:
    std::vector<EquipWeaponPrefab> _prefabs;
};

class NpcClothEquipment final : public engine::Component {
public:
    void Inject(player::ClothData& clothData) { _clothData = &clothData; }
    FIELDS(_figure)
    void Equip(const std::vector<std::string>& items);  // and the usual clothes where one is missing
    const std::vector<std::string>& GetCurrentCloth() const { return _currentCloth; }

private:
    engine::Ref<engine::Figure> _figure;
    player::ClothData* _clothData = nullptr;
    std::vector<std::string> _currentCloth;
};

class NpcWeaponEquipment final : public engine::Component {
public:
    void Inject(EquipWeaponPrefabs& weaponPrefabs) { _weaponPrefabs = &weaponPrefabs; }
    FIELDS(_rightHand, _leftHand, _arrowPlace)
    void Equip(const std::string& weapon);  // an empty one hides what he holds
    void ShowCurrentWeapon(bool isShow);
    engine::Transform* GetRightHand() const { return _rightHand.Get(); }
    engine::Transform* GetPlaceForArrow() const { return _arrowPlace.Get(); }
    engine::SceneObject* GetCurrentWeapon() const { return _currentWeapon.Get(); }

private:
    engine::Ref<engine::Transform> _rightHand, _leftHand, _arrowPlace;
    EquipWeaponPrefabs* _weaponPrefabs = nullptr;
    engine::Ref<engine::SceneObject> _currentWeapon;
};

class NpcEquipmentManager final : public engine::Implements<> {
public:
    explicit NpcEquipmentManager(items::Items& items) : _items(items) {}
    void Equip(engine::SceneObject& character, const std::vector<std::string>& cloth, const std::string& weapon);
    std::vector<std::string> GetMyCloth(engine::SceneObject& character) const;

private:
    items::Items& _items;
    std::map<int, engine::Ref<NpcClothEquipment>> _botsCloth;  // by the character's id
};

}  // namespace npc
