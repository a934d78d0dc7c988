/*
 * Registers the marker part of the game with the container: its signals, the services, the window
 * for markers on the screen, and the templates that single markers are made from. It only sets up
 * the bindings; the work is done by the bound classes.
 */
#include "game/markers/scene/MarkerSignals.h"
#include "game/markers/stations/StationClose.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {

// Declared by name alone, as the bindings need no more here and the installer stays free of their
// headers.
class DotListenMarker;
class DotMarker;
class DropContainerMarker;
class HudCover;
class HudMarkerManager;
class SceneMarkerInteractionHint;
class SceneMarkerSystem;
class SpriteMarker;
class SpriteMarkerFabric;
class StationMarker;
class StationProgressManager;
class StationSequenceMarker;
class UIHudMarkerView;
class WinkFabric;
class WinkPref;

class MarkersInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ListenMarker, UnlistenMarker, StationClose, BuildingVisibleNow>();
        Bind<HudMarkerManager>().AtStart();
        BindWindow<UIHudMarkerView>("UIMarkers");
        Bind<HudCover>().AtStart();
        Bind<SceneMarkerSystem>().AtStart();
        Bind<SceneMarkerInteractionHint>().AtStart();
        Bind<WinkFabric>().AtStart();
        Bind<SpriteMarkerFabric>().AtStart();
        // The paths are plain text that the compiler can't check, so a template that is moved or
        // renamed must be changed here too.
        BindTemplate<WinkPref>("Markers/WinkPref");
        BindTemplate<SpriteMarker>("Markers/SpriteMarker");
        BindTemplate<DotMarker>("Markers/DotMarker");
        BindTemplate<DotListenMarker>("Markers/DotListenMarker");
        Bind<StationProgressManager>().AtStart();
        BindTemplate<StationMarker>("Markers/StationMarker");
        BindTemplate<DropContainerMarker>("Markers/DropContainerMarker");
        BindTemplate<StationSequenceMarker>("Markers/StationSequenceMarker");
    }
};

}  // namespace markers

INSTALLER(markers::MarkersInstaller)
