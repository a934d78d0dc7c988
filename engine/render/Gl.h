#pragma once
// For the renderer's own sources: OpenGL ES 3.0, and names of its objects that may die on any thread.

#include <epoxy/gl.h>

#include <utility>

struct SDL_Window;

namespace engine::gl {

// The program's one window and context, whatever becomes of its worlds. Made at the first call, with this size.
struct Screen {
    SDL_Window* Handle = nullptr;
    bool Offscreen = false;
    bool Software = false;  // no graphics card: the processor draws
};
const Screen& Open(int width = 1280, int height = 720);
// Frees what died since the last call.
void Sweep();

enum class Kind : char { Texture, Buffer, Framebuffer, Renderbuffer, VertexArray, Program };
void Discard(Kind kind, GLuint name);

template <Kind K>
class Name {
public:
    Name() = default;
    explicit Name(GLuint name) : _name(name) {}
    Name(Name&& other) noexcept : _name(std::exchange(other._name, 0)) {}
    Name& operator=(Name&& other) noexcept {
        std::swap(_name, other._name);
        return *this;
    }
    ~Name() { Reset(); }
    void Reset() {
        if (_name) Discard(K, std::exchange(_name, 0));
    }
    operator GLuint() const { return _name; }

private:
    GLuint _name = 0;
};

template <class Make>
GLuint Made(Make make) {
    GLuint name = 0;
    make(1, &name);
    return name;
}

}  // namespace engine::gl
