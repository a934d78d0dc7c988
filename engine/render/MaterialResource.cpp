// Materials and pictures as content: content/materials/Glow/Lamp.json is { "Shader": "Lit", "_EmissionColor": "amber"
// }.

#include "engine/render/Noise.h"
#include "engine/render/Shader.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Sprites.h"

namespace engine {
namespace {

// Fills a material from a record. The shader comes first because it decides which other fields are
// asked for: those it declares as float, vec4 or sampler2D, while other types are passed over.
struct MaterialText {
    Resources& resources;
    Material& material;

    void Describe(Fields& fields) {
        std::string shader = material.Shader();
        fields.Field("Shader", shader);
        material.SetShader(shader);
        Take<DepthTest>(fields, "_DepthTest", [&](DepthTest test) { material.SetInt("_DepthTest", int(test)); });
        for (const auto& [name, type] : Shader::Get(shader).Declares()) {
            if (type == "float") Take<float>(fields, name, [&](float value) { material.SetFloat(name, value); });
            if (type == "vec4") Take<Color>(fields, name, [&](Color value) { material.SetColor(name, value); });
            if (type == "sampler2D")
                Take<std::string>(fields, name, [&](const std::string& picture) {
                    material.SetTexture(name, resources.Get<Texture>(picture));
                });
        }
    }
    // A field that leaves the optional empty sets nothing, so the material has no entry for it and
    // the shader's default keeps showing through.
    template <class T, class Set>
    static void Take(Fields& fields, const std::string& name, Set set) {
        std::optional<T> value;
        fields.Field(name, value);
        if (value) set(*value);
    }
};

// "Glow/Lamp" gives the name "Lamp". Without a slash rfind returns npos, and npos + 1 wraps to 0,
// so the whole name is kept. If the record can't be read the half-filled material is dropped and
// the result is null.
std::shared_ptr<Material> LoadMaterial(Resources& resources, const std::string& name) {
    auto material = std::make_shared<Material>("Lit", name.substr(name.rfind('/') + 1));
    MaterialText text{resources, *material};
    return resources.ReadRecord("materials/" + name, text) ? material : nullptr;
}

// A sprite by itself, so that it can be laid out again and again.
std::shared_ptr<Texture> LoadPicture(Resources&, const std::string& name) {
    // Null tells the caller that no sprite could be drawn by this name.
    const auto drawn = DrawSprite(name);
    if (!drawn) return nullptr;
    auto picture = std::make_shared<Texture>(drawn->Width(), drawn->Height(), std::move(drawn->Pixels()),
                                             Texture::Filter::Mipmaps, Texture::Edge::Repeat);
    picture->LetGo();
    return picture;
}

}  // namespace
}  // namespace engine

RESOURCE(engine::Material, engine::LoadMaterial)
RESOURCE(engine::Texture, engine::LoadPicture)
