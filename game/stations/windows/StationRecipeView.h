#pragma once
#include "engine/gui/PointerEvents.h"
#include "engine/scene/Component.h"
#include "game/stations/windows/StationLevelType.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace items {
class RareView;
}

namespace stations {

// One look of an entry. A tap on it chooses the entry.
class StationRecipeBlock final : public engine::Component, public engine::IPointerClick {
public:
    FIELDS(Type, _icon, _name, _rareView)
    StationLevelType Type = StationLevelType::Open;
    void Set(const std::string& name, const std::string& sprite, int rarity);
    void Listen(engine::Callback<const std::string&> action, const std::string& recipe);
    void OnPointerClick(engine::PointerEvent&) override;

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name;
    engine::Ref<items::RareView> _rareView;
    std::string _recipe;
    engine::Callback<const std::string&> _onClick;
};

// An entry under a level's bar: a recipe, or a place. Below it lies a block for each look.
class StationRecipeView final : public engine::Component {
public:
    std::string Uid;
    void SetType(StationLevelType type);
    void Set(const std::string& name, const std::string& icon, const std::string& uid, int rarity);
    void Listen(engine::Callback<const std::string&> action);  // gets the uid
    void Select() { SetType(StationLevelType::Selected); }
    void Deselect() { SetType(_currentType); }

private:
    std::vector<StationRecipeBlock*> Blocks() const;
    StationLevelType _currentType = StationLevelType::Open;  // when it isn't chosen
};

}  // namespace stations
