#pragma once
// For the renderer's own code: OpenGL ES 3.0, and names of its objects that may die on any thread.

#include <epoxy/gl.h>

#include <algorithm>
#include <utility>
#include <vector>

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
// New content for the buffer that is bound there. The driver's thread takes over what comes in small pieces; for a larger
// one the game would wait until all before it is drawn.
template <class T>
void Fill(GLenum target, const std::vector<T>& content, GLenum usage) {
    constexpr std::size_t piece = 8000, most = 6 * piece;
    const std::size_t size = content.size() * sizeof(T);
    const char* const bytes = reinterpret_cast<const char*>(content.data());
    const bool whole = size <= piece || size > most;
    glBufferData(target, static_cast<GLsizeiptr>(size), whole ? bytes : nullptr, usage);
    for (std::size_t at = 0; !whole && at < size; at += piece)
        glBufferSubData(target, static_cast<GLintptr>(at), static_cast<GLsizeiptr>(std::min(piece, size - at)),
                        bytes + at);
}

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
