#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "engine/physics/Layers.h"
#include "game/markers/scene/MarkData.h"
#include "game/markers/scene/MarkerSettings.h"

#include <map>
#include <vector>

namespace app {
struct CloseDropContainer;
}
namespace building {
class ReplaceSignals;
}
namespace engine {
class Camera;
class Clock;
class World;
}  // namespace engine
namespace framework {
class ObserverManager;
template <class T>
class Observable;
}  // namespace framework
namespace ui {
struct PauseSettings;
}

namespace markers {

class HudCover;
class SceneMarkerInteractionHint;
class SpriteMarkerFabric;
class StationProgressManager;
class WinkFabric;
struct BuildingVisibleNow;
struct WinkMakerData;

struct SceneMarkerSystemNeeds {
    using FromContainer = void;
    engine::World& _world;
    engine::Clock& _clock;
    SpriteMarkerFabric& _markerFabric;
    WinkFabric& _winkFabric;
    StationProgressManager& _stationProgress;
    SceneMarkerInteractionHint& _hints;
    HudCover& _hud;
    framework::ObserverManager& _observers;
    ui::PauseSettings& _pauseSettings;
    building::ReplaceSignals& _replaceSignals;
    BuildingVisibleNow& _buildingVisibleNow;
    app::CloseDropContainer& _closeDropContainer;
};

// The markers over things in the world, and the things' outlines. Both are found by the thing, and end with it. Each
// frame this decides which of them are seen.
class SceneMarkerSystem final : public engine::Implements<engine::ILateTickable>, SceneMarkerSystemNeeds {
public:
    explicit SceneMarkerSystem(SceneMarkerSystemNeeds needs);

    // A stick of `height` metres carries the icon, unless the thing's WinkMarkerComponent says otherwise. None when the
    // thing is marked already.
    MarkData* AddStation(const MarkerSettings& settings, bool stickOn, float height);
    MarkData* AddTurret(const MarkerSettings& settings, bool stickOn, float height);
    MarkData* Add(const MarkerSettings& settings, bool stickOn, float height);
    // A dot to tap, in place of the thing's marker. `withPure` adds another dot, which is seen from afar.
    MarkData* AddDot(const MarkerSettings& settings, bool stickOn, float height, bool withPure);
    void AddOnlyWink(const MarkerSettings& settings);  // an outline, beside any marker

    void InitStation(engine::SceneObject& root);                              // shows at once what it cooks
    void Delete(engine::SceneObject& root);                                   // the marker, or else the outline
    void SetOnListen(engine::SceneObject& root, engine::Callback<> onClick);  // switches it on, too
    void ChangeForDrop(engine::SceneObject& root);                            // only the dot is left, seen from 10 m

    void LateTick() override;
    const engine::Camera* CurrentCamera();  // the player's, or that by which he steers the raft; may be none

    static engine::Layers MarkerMask() { return {"Marker"}; }

private:
    struct Outline {
        engine::Ref<engine::SceneObject> Root;
        std::shared_ptr<Winker> Winks;
        bool IsOn = true;
    };
    struct Eyes {
        const engine::Camera* Camera = nullptr;
        engine::Vector3 At, Forward;
    };
    template <class Make>
    MarkData* Add(const MarkerSettings& settings, bool stickOn, float height, Make make);
    MarkData* Find(const engine::SceneObject& root);
    void Remove(MarkData& marker);

    Eyes CurrentEyes();
    void SaveMotion();
    bool IsWalking();
    void ShowMarkers(const Eyes& eyes);
    void ShowOutlines(const Eyes& eyes);
    bool Show(MarkData& marker, const Eyes& eyes);
    void ShowIcon(MarkData& marker, const Eyes& eyes);
    void ShowDot(MarkData& marker, const Eyes& eyes);
    void ShowAim(MarkData& marker, const Eyes& eyes);
    float SqrDistance(engine::Vector3 sign, const Eyes& eyes) const;  // endless for a sign under the HUD
    void ShowData(MarkData& marker);

    void HideMarkers();
    void ShowAgainMarkers();
    void OnBuildingVisibleNow(engine::SceneObject* building);

    std::map<int, MarkData> _markers;     // by their things' ids: the oldest first
    std::map<int, Outline> _winkMarkers;  // likewise
    engine::Ref<MarkData> _lastBuildingMarker;
    struct IconState {
        engine::Ref<AbstractListenMarker> Icon;
        bool IsOn = false;
    };
    std::vector<IconState> _lastSaveIconState;  // while a piece is placed

    engine::Ref<engine::Camera> _flyCamera;
    std::shared_ptr<const framework::Observable<engine::Vector3>> _velocity;
    bool _isPause = false, _isReplaceNow = false;
    bool _isBuildingSeen = false;  // in this frame
    float _motion = 0, _delay = 0;
};

}  // namespace markers
