#include "game/world/objects/AirShips.h"

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/Text3D.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/objects/ScrewRotator.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <cmath>
#include <sstream>

namespace world {

using engine::Vector3;

// --- A ship ---

void ComingSoonAirShipComponent::Launch(Vector3 start, Vector3 end, engine::Color color, const std::string& name) {
    GetTransform().SetPosition(start);
    GetTransform().LookAt(end);
    _endPosition = end;
    _randomChangerSpeed = _random->Float(0.9f, 1.1f);
    if (auto* screws = Object().GetBelow<ScrewRotator>()) screws->SetChargerSpeed(_randomChangerSpeed);
    for (auto& each : _renderers) each->OwnMaterial().SetColor(color);
    if (!_nameText) return;
    _nameText->SetText(name);
    const engine::Color ink = _nameText->Color();
    GetWorld().Get<engine::Tweens>().Number(this, 0, 1, 1, [this, ink](float shown) {
        _nameText->SetColor({ink.r, ink.g, ink.b, ink.a * shown});
    });
}
void ComingSoonAirShipComponent::Update() {
    if (_isExplosion) return;
    const Vector3 way = _endPosition - GetTransform().Position();
    const float step = _movementSpeed * _randomChangerSpeed * GetWorld().GetClock().Delta();
    if (way.Length() <= std::max(step, 1.f)) return Explode();
    GetTransform().MoveInWorld(way.Normalized() * step);
    FaceCamera();
}
void ComingSoonAirShipComponent::FaceCamera() {
    const auto* camera = engine::Camera::Main(GetWorld());
    if (!camera || !_nameText) return;
    const bool fromLeft = Dot(camera->GetTransform().Forward(), GetTransform().Right()) >= 0;
    _nameText->GetTransform().SetLocalEulerAngles({0, fromLeft ? 90.f : -90.f, 0});
}
void ComingSoonAirShipComponent::Explode() {
    _isExplosion = true;
    if (_mainObject) _mainObject->SetActive(false);
    if (_explosion) _explosion->SetActive(true);
    Object().Destroy(_explosionTime);
}

// --- All of them ---

ComingSoonAirShipsManager::ComingSoonAirShipsManager(ComingSoonAirShipsManagerNeeds needs)
    : ComingSoonAirShipsManagerNeeds(needs) {
    if (const auto text = _resources.Read("names.txt")) {
        std::istringstream lines(*text);
        for (std::string line; std::getline(lines, line);)
            if (!line.empty()) _names.push_back(line);
    }
    _created.Listen(this, [this](const std::string& uid, engine::SceneObject&) { Show(uid); });
    _downToSurface.Listen(this, [this](const std::string& uid, engine::SceneObject&) { Show(uid); });
    _unload.Listen(this, &ComingSoonAirShipsManager::Hide);
    _upToRaft.Listen(this, [this](const std::string&) { Hide(); });
}

void ComingSoonAirShipsManager::Show(const std::string& location) {
    if (location != "Loc_Base") return;
    _isShown = true;
    for (auto& [id, ship] : _ships)
        if (ship) ship->SetActive(true);
    CreateShips();
}
void ComingSoonAirShipsManager::Hide() {
    _isShown = false;
    for (auto& [id, ship] : _ships)
        if (ship) ship->SetActive(false);
}

void ComingSoonAirShipsManager::CreateShips() {
    const int free = MAX_SHIPS - static_cast<int>(_ships.size());
    if (free <= 0) return;
    for (int count = _random.IntUpTo(1, free); count > 0; --count) CreateRandomShip();
}

// It flies from one half of the circle around the base to the other.
void ComingSoonAirShipsManager::CreateRandomShip() {
    const Vector3 center = _view.GetTransform().Position();
    const float height = FreeLevel();
    const auto onCircle = [&](float angle) {
        return Vector3{center.x + _view.RadiusInstantiate * std::cos(angle), height,
                       center.z + _view.RadiusInstantiate * std::sin(angle)};
    };
    Vector3 start = onCircle(_random.Float(0, engine::Pi)), end = onCircle(_random.Float(engine::Pi, 2 * engine::Pi));
    if (_random.Chance(0.5f)) std::swap(start, end);

    auto& ship = engine::Instantiate(_container, *_view._shipPrefab, {.Parent = &_view.Object()});
    ship.Launch(FreeStart(start), end,
                _view._colorsBalloon.empty() ? engine::Color() : _random.Pick(_view._colorsBalloon),
                _names.empty() ? "" : _random.Pick(_names));
    const int id = ship.Object().Id();
    _ships[id] = &ship.Object();
    ship.Object().Destroyed().Listen(this, [this, id] {
        _ships.erase(id);
        if (_isShown && !_view.Object().Leaving()) CreateShips();
    });
}

float ComingSoonAirShipsManager::FreeLevel() const {
    float height = _view.MinAltitude;
    for (const auto& [id, ship] : _ships) {
        if (!ship || std::abs(ship->GetTransform().Position().y - height) > 0.1f) break;
        height += _view.HeightAirShip;
    }
    return height;
}
Vector3 ComingSoonAirShipsManager::FreeStart(Vector3 start) const {
    const auto isTaken = [&] {
        for (const auto& [id, ship] : _ships)
            if (ship && Distance(ship->GetTransform().Position().xz(), start.xz()) < 50) return true;
        return false;
    };
    for (int tries = 0; tries < 11 && isTaken(); ++tries) start.x += 60;
    return start;
}

class ComingSoonAirShipsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindInScene<ComingSoonAirShipsView>();
        Bind<ComingSoonAirShipsManager>().AtStart();
    }
};

}  // namespace world

COMPONENT(world::ComingSoonAirShipComponent)
COMPONENT(world::ComingSoonAirShipsView)
SERVICE(world::ComingSoonAirShipsManager)
INSTALLER_OF("Game", world::ComingSoonAirShipsInstaller)
