#include "engine/render/Terrain.h"

#include "engine/physics/Colliders.h"
#include "engine/render/TerrainDetails.h"
#include "engine/render/TerrainPicture.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"

namespace engine {

Terrain::Terrain() = default;
Terrain::~Terrain() = default;

const TerrainGround& Terrain::Ground() const {
    if (!_ground) _ground = std::make_unique<TerrainGround>(_recipe);
    return *_ground;
}

const HeightSamples& Terrain::Samples() const { return Ground().Samples(); }

float Terrain::HeightAt(Vector3 position) const {
    const Vector3 local = GetTransform().PointToLocal(position);
    return GetTransform().PointToWorld({local.x, Ground().HeightAt(local.x, local.z), local.z}).y -
           GetTransform().Position().y;
}

Vector3 Terrain::NormalAt(Vector3 position) const {
    const Vector3 local = GetTransform().PointToLocal(position);
    return GetTransform().DirectionToWorld(Ground().NormalAt(local.x, local.z));
}

void Terrain::SetRecipe(TerrainRecipe recipe) {
    _recipe = std::move(recipe);
    _picture.reset();
    _details.reset();
    _ground.reset();
    ContentChanged();
    if (auto* collider = Get<TerrainCollider>()) collider->Reshape();
}

void Terrain::Awake() {
    auto nameOf = [](const GroundRule& rule) { return rule.Shape.substr(rule.Shape.rfind('/') + 1); };
    if (std::any_of(_recipe.Strewn.begin(), _recipe.Strewn.end(),
                    [&](const GroundRule& rule) { return rule.Objects && Object().Child(nameOf(rule)); }))
        return;  // a copy has them already
    const HeightSamples& from = Samples();
    const float side = static_cast<float>(from.Side - 1) * from.Step;
    std::vector<TerrainDetails::Standing> standing;
    for (std::size_t i = 0; i < _recipe.Strewn.size(); ++i) {
        const GroundRule& rule = _recipe.Strewn[i];
        if (!rule.Objects) continue;
        standing.clear();
        TerrainDetails::Strew(Ground(), rule, _recipe.Seed * 97 + static_cast<unsigned>(i),
                              {from.Origin.x, from.Origin.y, side, side}, standing);
        const auto shape = Shape::Get(rule.Shape);
        for (const auto& [of, at, turn, scale] : standing) {
            SceneObject& object = Object().AddChild(nameOf(rule));
            object.GetTransform().SetLocalPosition(at);
            object.GetTransform().SetLocalRotation(turn);
            object.GetTransform().SetLocalScale(Vector3::One() * scale);
            if (!rule.Tag.empty()) object.SetTag(rule.Tag);
            shape->PutOn(object);
        }
    }
}

void Terrain::OnDestroy() {  // it alone may go
    if (auto* collider = Get<TerrainCollider>()) collider->Reshape();
}

Bounds Terrain::ContentBounds() const {
    const HeightSamples& from = Samples();
    const float side = static_cast<float>(from.Side - 1) * from.Step + _recipe.Outskirts * 2;
    return {{0, (from.Least + from.Most) / 2, 0}, {side, from.Most - from.Least + 2, side}};
}

void Terrain::Draw(DrawList& list) {
    if (!_picture) {
        _picture = std::make_unique<TerrainPicture>(Ground());
        _details = std::make_unique<TerrainDetails>(Ground());
    }
    _picture->Draw(list, GetTransform().ToWorld(), _pixelError, _baseDistance);
    _details->Draw(list, GetTransform().ToWorld(), _detailDistance, _detailDensity, _waving);
}

void Terrain::Describe(Fields& fields) {
    _recipe.Describe(fields);
    fields.Field("DetailDistance", _detailDistance);
    fields.Field("DetailDensity", _detailDensity);
    fields.Field("Waving", _waving);
    fields.Field("PixelError", _pixelError);
    fields.Field("BaseDistance", _baseDistance);
    if (fields.Reading()) SetRecipe(_recipe);
}

}  // namespace engine

COMPONENT(engine::Terrain)
