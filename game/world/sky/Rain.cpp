#include "game/world/sky/Rain.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Particles.h"
#include "engine/render/Texture.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/world/flight/FlyView.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace world {
namespace {

constexpr int Squares = 48;  // to each side: as far as it is seen
constexpr float Metres = 0.6f;
constexpr int LooksAFrame = Squares * 2;

}  // namespace

void Rain::SetIntensivity(float intensivity) {
    constexpr float MostNear = 1100, MostFar = 2250;  // drops a second
    _inner->SetEmissionRate(intensivity * MostNear);
    _outer->SetEmissionRate(intensivity * MostFar);
    Get<engine::AudioSource>()->SetVolume(std::min(intensivity * 1.2f, 0.6f));
}

void Rain::Awake() {
    _roofs = std::make_shared<engine::Texture>(Squares, Squares, engine::Texture::Filter::Pixels);
    std::ranges::fill(_roofs->Pixels(), engine::Color32(0, 0, 0));
    _aboveDeck.resize(_roofs->Pixels().size());
    for (const auto& each : {_inner, _outer}) each->SetRoofs(_roofs, Metres);
}

// Looks for roofs over some squares each frame; those of the raft climb and sink with it meanwhile. An awning, on which
// nobody can stand, is a trigger with the tag "Roof".
void Rain::LateUpdate() {
    const auto* raft = GetWorld().Find<FlyView>();
    if (const float deck = raft ? raft->Position().y : 0; deck != std::exchange(_deck, deck))
        for (std::size_t i = 0; i < _aboveDeck.size(); ++i)
            if (_aboveDeck[i]) _roofs->Pixels()[i] = engine::Particles::RoofPixel(deck + *_aboveDeck[i]);
    const auto& physics = GetWorld().Get<engine::Physics>();
    const engine::Search below{.Length = 28,
                               .Mask = engine::Layers::Default() - engine::Layers{"ColliderBarier", "Player", "Enemy"}};
    const engine::Vector3 from = GetTransform().Position();
    const int firstX = static_cast<int>(std::floor(from.x / Metres)) - Squares / 2,
              firstZ = static_cast<int>(std::floor(from.z / Metres)) - Squares / 2;
    for (int i = 0; i < LooksAFrame; ++i, _next = (_next + 1) % (Squares * Squares)) {
        const int x = firstX + _next % Squares, z = firstZ + _next / Squares;
        const engine::Vector3 middle{(static_cast<float>(x) + 0.5f) * Metres, from.y,
                                     (static_cast<float>(z) + 0.5f) * Metres};
        const auto hits = physics.RayAll({middle, -engine::Vector3::Up()}, below);
        const auto roof = std::ranges::find_if(
            hits, [](const engine::Hit& each) { return !each.Collider->Trigger() || each.Object()->Tag() == "Roof"; });
        const auto around = [](int square) { return (square % Squares + Squares) % Squares; };
        const auto square = static_cast<std::size_t>(around(z) * Squares + around(x));
        _aboveDeck[square].reset();
        _roofs->Pixels()[square] = engine::Color32(0, 0, 0);
        if (roof == hits.end()) continue;
        if (raft && roof->Object()->GetAbove<FlyView>() == raft) _aboveDeck[square] = roof->Point.y - _deck;
        _roofs->Pixels()[square] = engine::Particles::RoofPixel(roof->Point.y);
    }
    _roofs->Apply();
}

}  // namespace world

COMPONENT(world::Rain)
