#pragma once
// The ground of a place: heights from layers of noise, coloured by slope, height and noise, strewn with shapes by
// rules. All is told as text and comes out alike on every machine.

#include "engine/render/Renderer.h"
#include "engine/render/TerrainRecipe.h"

namespace engine {

// Heights on a square grid, rows along x, in the terrain's own space. Between samples the ground is two flat triangles,
// split from (0, 0) to (1, 1).
struct HeightSamples {
    static constexpr int PatchCells = 32;
    int Side = 0;    // samples along x and along z: whole patches and one more
    float Step = 1;  // metres between two
    Vector2 Origin;  // x and z of the first
    std::vector<float> Heights;
    float Least = 0, Most = 0;
    float At(int x, int z) const { return Heights[static_cast<std::size_t>(z) * Side + x]; }
};

class TerrainDetails;
class TerrainGround;
class TerrainPicture;

class Terrain final : public Renderer {
public:
    Terrain();
    ~Terrain() override;

    // Under a point of the world, over the terrain object's own height: callers add its y. Beyond the edge it is the
    // edge's height.
    float HeightAt(Vector3 position) const;
    Vector3 NormalAt(Vector3 position) const;
    const HeightSamples& Samples() const;  // ready once the component's fields are read, awake or not

    // Quality; each can be written at any time.
    void SetDetailDistance(float metres) { _detailDistance = metres; }  // to which grass and stones stand
    void SetDetailDensity(float share) { _detailDensity = share; }
    void SetWaving(float share) { _waving = share; }
    void SetPixelError(float pixels) { _pixelError = pixels; }  // how far the drawn ground may stray from the true one
    void SetBaseDistance(float metres) { _baseDistance = metres; }  // beyond which the ground looks simpler

    const TerrainRecipe& Recipe() const { return _recipe; }
    void SetRecipe(TerrainRecipe recipe);  // makes the ground anew
    void Describe(Fields& fields);         // the recipe's fields, and the five above

private:
    void Awake() override;
    void OnDestroy() override;
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    const TerrainGround& Ground() const;
    TerrainRecipe _recipe;
    mutable std::unique_ptr<TerrainGround> _ground;
    std::unique_ptr<TerrainPicture> _picture;
    std::unique_ptr<TerrainDetails> _details;
    float _detailDistance = 50, _detailDensity = 1, _waving = 0.5f, _pixelError = 4, _baseDistance = 200;
};

}  // namespace engine
