#pragma once
#include "game/markers/scene/WinkMakerData.h"

#include <string>
#include <vector>

namespace engine {
class MeshRenderer;
class SkinnedRenderer;
}  // namespace engine

namespace markers {

// On a thing that tells itself how it is marked. Lengths are in metres.
class WinkMarkerComponent final : public engine::Component {
public:
    FIELDS(_winkMeshes, _winkSkinMeshes, _isNotAbowe, _pivot, _isCastToGetPivot, _supportLayer, _onMinHeightStick,
           _stickOn, _height, _scale, _isAnchorHeight, _heightAnchor, _anchor)
    WinkMakerData GetMarkerData() const;
    // For a station: the sign's height over the ground, its size, where it stands and what carries it.
    void SetStation(float height, float scale, engine::Transform* pivot, engine::Transform* anchor);
    void SetSkins(const std::vector<engine::SkinnedRenderer*>& skins);  // outlined in place of its own
    const auto& GetWinkMeshes() const { return _winkMeshes; }
    const auto& GetWinkSkinMeshes() const { return _winkSkinMeshes; }

private:
    std::vector<engine::Ref<engine::MeshRenderer>> _winkMeshes;  // what is outlined; both empty: all of it
    std::vector<engine::Ref<engine::SkinnedRenderer>> _winkSkinMeshes;
    bool _isNotAbowe = false;                // things before it hide its marker
    engine::Ref<engine::Transform> _pivot;   // where the marker stands, else here
    bool _isCastToGetPivot = false;          // on the ground below that
    std::vector<std::string> _supportLayer;  // which is on these layers
    bool _onMinHeightStick = true, _stickOn = true;
    float _height = 0.7f, _scale = 1;
    bool _isAnchorHeight = false;  // the icon is so high over the ground, wherever the pivot is
    float _heightAnchor = 0.7f;
    engine::Ref<engine::Transform> _anchor;  // what carries a station's sign, else the thing
};

}  // namespace markers
