#pragma once
// Airships of other people, which cross the sky over the base.

#include "engine/container/Requests.h"
#include "engine/scene/Component.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
class Random;
class Renderer;
class Resources;
class Text3D;
}  // namespace engine

namespace world {

struct DownToSurface;
struct MapLocationCreated;
struct MapLocationUnload;
struct UpToRaft;

// Flies from one point to another, and ends there with a bang.
class ComingSoonAirShipComponent final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_explosionTime, _movementSpeed, _renderers, _mainObject, _explosion, _nameText)
    void Launch(engine::Vector3 start, engine::Vector3 end, engine::Color color, const std::string& name);

private:
    void Update() override;
    void FaceCamera();
    void Explode();

    float _explosionTime = 6, _movementSpeed = 100;         // seconds, metres a second
    std::vector<engine::Ref<engine::Renderer>> _renderers;  // of the balloon
    engine::Ref<engine::SceneObject> _mainObject, _explosion;
    engine::Ref<engine::Text3D> _nameText;
    engine::Random* _random = nullptr;
    engine::Vector3 _endPosition;
    float _randomChangerSpeed = 1;
    bool _isExplosion = false;
};

class ComingSoonAirShipsView final : public engine::Component {
public:
    FIELDS(RadiusInstantiate, HeightAirShip, MinAltitude, _shipPrefab, _colorsBalloon)
    float RadiusInstantiate = 400;
    float HeightAirShip = 35, MinAltitude = 160;  // between two levels, and of the lowest
    engine::Ref<ComingSoonAirShipComponent> _shipPrefab;
    std::vector<engine::Color> _colorsBalloon;
};

struct ComingSoonAirShipsManagerNeeds {
    using FromContainer = void;
    engine::Container& _container;
    ComingSoonAirShipsView& _view;
    engine::Random& _random;
    engine::Resources& _resources;
    MapLocationCreated& _created;
    MapLocationUnload& _unload;
    UpToRaft& _upToRaft;
    DownToSurface& _downToSurface;
};

class ComingSoonAirShipsManager final : public engine::Implements<>, ComingSoonAirShipsManagerNeeds {
public:
    static constexpr int MAX_SHIPS = 5;
    explicit ComingSoonAirShipsManager(ComingSoonAirShipsManagerNeeds needs);

private:
    void Show(const std::string& location);
    void Hide();
    void CreateShips();
    void CreateRandomShip();
    float FreeLevel() const;
    engine::Vector3 FreeStart(engine::Vector3 start) const;

    std::vector<std::string> _names;
    std::map<int, engine::Ref<engine::SceneObject>> _ships;
    bool _isShown = false;
};

}  // namespace world
