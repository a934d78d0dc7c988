#include "engine/render/Shader.h"

#include "engine/core/Log.h"
#include "engine/render/Noise.h"
#include "engine/render/TextureGpu.h"

#include <cstring>
#include <map>
#include <regex>

namespace engine {
namespace {

GLuint Compile(GLenum stage, const std::string& text, const char* name) {
    const GLuint shader = glCreateShader(stage);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (!fine) {
        char complaint[2000] = "";
        glGetShaderInfoLog(shader, sizeof complaint, nullptr, complaint);
        LogError("shader " + std::string(name) + ": " + complaint);
    }
    return shader;
}

// OpenGL ES knows no default values of uniforms: takes them out of the text.
std::string CutDefaults(std::string text, std::map<std::string, Vector4, std::less<>>& defaults) {
    static const std::regex line(R"(uniform (?:float|vec\d) (_\w+) = (?:vec\d)?\(?([-\d.e, ]+)\)?;)");
    for (std::smatch found; std::regex_search(text, found, line);) {
        Vector4 value;
        std::sscanf(found[2].str().c_str(), "%f , %f , %f , %f", &value.x, &value.y, &value.z, &value.w);
        defaults[found[1]] = value;
        const std::string whole = found[0], head = whole.substr(0, whole.find(" ="));
        text.replace(static_cast<std::size_t>(found.position(0)), whole.size(), head + ";");
    }
    return text;
}

int built = 0;

// What stands for a picture that wasn't set: white for colours and masks, noise for all that gives a surface its grain.
const Texture& Missing(std::string_view property) {
    static const Texture white(1, 1);
    return property == "_MainTex" || property == "_Mask" ? white : NoisePicture();
}

}  // namespace

Shader& Shader::Get(std::string_view name) {
    static std::vector<std::unique_ptr<Shader>> shaders;
    if (shaders.empty())
        for (const ShaderText& text : ShaderTexts()) shaders.emplace_back(new Shader(text));
    for (const auto& shader : shaders)
        if (shader->Text.Name == name) return *shader;
    LogWarningOnce("there is no shader " + std::string(name));
    return Get("Unlit");
}

Shader::Shader(const ShaderText& text)
    : Text(text), _vertex(CutDefaults(text.Vertex, _defaults)), _fragment(CutDefaults(text.Fragment, _defaults)) {}

int Shader::Built() { return built; }

std::optional<Vector4> Shader::Default(std::string_view property) const {
    const auto found = _defaults.find(property);
    return found == _defaults.end() ? std::nullopt : std::optional(found->second);
}

std::vector<Shader::Declared> Shader::Declares() const {
    static const std::regex line(R"(uniform (\w+) ([^;=]+))"), name(R"((_\w+))");
    std::vector<Declared> all;
    for (const std::string text : {Text.Vertex, Text.Fragment})
        for (std::sregex_iterator found(text.begin(), text.end(), line), end; found != end; ++found) {
            const std::string names = (*found)[2];
            for (std::sregex_iterator each(names.begin(), names.end(), name); each != end; ++each)
                if (!each->str().ends_with("_Place")) all.push_back({each->str(), (*found)[1]});
        }
    return all;
}

const Shader::Program& Shader::Use(unsigned variant) {
    if (!_programs[variant]) _programs[variant] = &Find(variant);
    glUseProgram(_programs[variant]->Id);
    return *_programs[variant];
}

const Shader::Program& Shader::Find(unsigned variant) const {
    const auto says = [&](const char* word) {
        return std::strstr(Text.Vertex, word) || std::strstr(Text.Fragment, word);
    };
    std::string head = "#version 300 es\nprecision highp float;\nprecision highp int;\nprecision highp sampler2D;\n";
    const bool ownMain = std::strstr(Text.Vertex, "void main");  // it places its corners itself
    const bool depthOnly = variant & DepthOnly;
    if (ownMain)
        head += "#define OWN_MAIN\n";
    else if (variant & Skinned)
        head += "#define SKINNED\n";
    if (variant & Textured && !depthOnly && says("TEXTURED")) head += "#define TEXTURED\n";
    if (variant & Lamps && (says("LAMPS") || says("Lamps("))) head += "#define LAMPS\n";
    if (variant & Masked && says("MASKED")) head += "#define MASKED\n";
    if (variant & Enlarged) head += "#define ENLARGED\n";
    if (depthOnly) head += "#define DEPTH_ONLY\n";
    // What stays where its mesh is throws the same shadow, however it looks.
    const bool stays = depthOnly && !ownMain && !std::strstr(Text.Vertex, "s.at");

    static std::map<std::string, Program> programs;
    const auto [found, isNew] =
        programs.try_emplace(head + (stays ? "" : Text.Vertex) + '|' + (depthOnly ? "" : Text.Fragment));
    if (isNew)
        found->second =
            Build(head + "#define VERTEX\n" + CommonText + (stays ? "void Form(inout Surface s) {}" : _vertex),
                  head + CommonText + (depthOnly ? "void main() {}" : _fragment));
    return found->second;
}

Shader::Program Shader::Build(const std::string& vertex, const std::string& fragment) const {
    Program program;
    ++built;
    const GLuint id = glCreateProgram();
    const GLuint stages[] = {Compile(GL_VERTEX_SHADER, vertex, Text.Name),
                             Compile(GL_FRAGMENT_SHADER, fragment, Text.Name)};
    for (const GLuint stage : stages) glAttachShader(id, stage);
    glLinkProgram(id);
    for (const GLuint stage : stages)
        glDetachShader(id, stage), glDeleteShader(stage);  // a driver keeps all of it else
    program.Id = gl::Name<gl::Kind::Program>(id);
    GLint fine = 0;
    glGetProgramiv(id, GL_LINK_STATUS, &fine);
    if (!fine) {
        char complaint[2000] = "";
        glGetProgramInfoLog(id, sizeof complaint, nullptr, complaint);
        LogError("shader " + std::string(Text.Name) + ": " + complaint);
    }
    glUseProgram(id);
    if (const GLuint frame = glGetUniformBlockIndex(id, "Frame"); frame != GL_INVALID_INDEX)
        glUniformBlockBinding(id, frame, 0);
    program.Bones = glGetUniformLocation(id, "Pose");
    glUniform1i(glGetUniformLocation(id, "Shadows"), ShadowUnit);
    glUniform1i(glGetUniformLocation(id, "Depths"), ShadowUnit);
    glUniform1i(glGetUniformLocation(id, "Noise"), NoiseUnit);

    GLint count = 0;
    glGetProgramiv(id, GL_ACTIVE_UNIFORMS, &count);
    int unit = FirstFreeUnit;
    for (GLint i = 0; i < count; ++i) {
        char name[64] = "";
        GLint size = 0;
        Property property;
        glGetActiveUniform(id, static_cast<GLuint>(i), sizeof name, nullptr, &size, &property.Type, name);
        if (name[0] != '_' || std::strstr(name, "_Place")) continue;
        property.Name = name;
        property.Place = glGetUniformLocation(id, name);
        property.Default = Default(name).value_or(Vector4{});
        if (property.Type == GL_SAMPLER_2D) {
            property.OffsetPlace = glGetUniformLocation(id, (property.Name + "_Place").c_str());
            property.Unit = unit++;
            glUniform1i(property.Place, property.Unit);
        }
        program.Properties.push_back(std::move(property));
    }
    return program;
}

void Shader::Set(const Program& program, const engine::Properties* material, const engine::Properties* block,
                 const Texture* mainPicture) {
    static const engine::Properties nobody;
    for (const Property& property : program.Properties) {
        const engine::Properties* from = &nobody;
        for (const engine::Properties* asked : {material, block})
            if (asked && asked->Has(property.Name)) from = asked;
        if (property.Type == GL_SAMPLER_2D) {
            auto picture = from->Texture(property.Name);
            if (!picture && material) picture = material->Texture(property.Name);  // a block may only move it
            const Texture* shown = property.Name == "_MainTex" ? mainPicture : nullptr;
            if (!shown) shown = picture ? picture.get() : &Missing(property.Name);
            glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(property.Unit));
            glBindTexture(GL_TEXTURE_2D, shown->OnGpu().Picture);
            const Vector2 offset = from->TextureOffset(property.Name), scale = from->TextureScale(property.Name);
            glUniform4f(property.OffsetPlace, offset.x, offset.y, scale.x, scale.y);
        } else if (property.Name == "_Mixed") {
            glUniform1f(property.Place, mainPicture && mainPicture->IsTarget());
        } else if (from == &nobody) {
            const Vector4 value = property.Default;
            if (property.Type == GL_FLOAT)
                glUniform1f(property.Place, value.x);
            else
                glUniform4f(property.Place, value.x, value.y, value.z, value.w);
        } else if (property.Type == GL_FLOAT) {
            glUniform1f(property.Place, from->Float(property.Name));
        } else {
            const Color c = from->Color(property.Name);
            glUniform4f(property.Place, c.r, c.g, c.b, c.a);
        }
    }
}

}  // namespace engine
