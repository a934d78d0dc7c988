#pragma once
// For the renderer's own code: the programs that draw, built from the texts in ShaderTexts.cpp when first needed.

#include "engine/render/Gl.h"
#include "engine/render/Material.h"

#include <array>
#include <map>

namespace engine {

struct ShaderText {
    enum class Blend : char { Solid, Cover, Add, Drawn };  // Drawn covers, and its edges are smooth already
    enum class Sides : char { Outer, Both, Inner };        // of a closed thing
    const char* Name;
    Blend Mixes;
    Sides Shows;
    bool TestsDepth, CastsShadow;
    const char* Vertex;  // forms the surface, or places corners by a main() of its own
    const char* Fragment;
};
const std::vector<ShaderText>& ShaderTexts();
extern const char* const CommonText;

class Shader final {
public:
    // One that we lack answers "Unlit", with a log line.
    static Shader& Get(std::string_view name);

    // A program comes in variants, since what isn't needed isn't paid for.
    enum Variant : unsigned {
        Plain = 0,
        Skinned = 1,
        Textured = 2,
        DepthOnly = 4,
        Lamps = 8,
        Masked = 16,
        Enlarged = 32,
        Variants = 64
    };

    // Units of the pictures that all programs share; those of properties follow.
    enum Unit : int { ShadowUnit, NoiseUnit, FirstFreeUnit };

    struct Property {
        std::string Name;
        GLint Place = -1, OffsetPlace = -1;  // of the value; of the picture's offset and scale
        GLenum Type = 0;
        int Unit = 0;  // of a picture
        Vector4 Default;
    };
    struct Program {
        gl::Name<gl::Kind::Program> Id;
        std::vector<Property> Properties;
        GLint Bones = -1;
        mutable std::vector<Matrix> Pose;  // that they have now
    };
    const Program& Use(unsigned variant);  // built at its first use, once for all shaders that say the same
    static int Built();                    // programs so far
    // Sets what the block says, else the material, else the shader's own defaults.
    static void Set(const Program& program, const Properties* material, const Properties* block,
                    const Texture* mainPicture);

    // The properties that its text declares, without a graphics card: "_Color" and "vec4".
    struct Declared {
        std::string Name, Type;
    };
    std::vector<Declared> Declares() const;
    std::optional<Vector4> Default(std::string_view property) const;  // of a number or colour

    const ShaderText& Text;

private:
    explicit Shader(const ShaderText& text);
    const Program& Find(unsigned variant) const;
    Program Build(const std::string& vertex, const std::string& fragment) const;
    std::map<std::string, Vector4, std::less<>> _defaults;
    const std::string _vertex, _fragment;  // without them
    std::array<const Program*, Variants> _programs{};
};

}  // namespace engine
