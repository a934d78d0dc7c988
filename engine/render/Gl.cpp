#include "engine/render/Gl.h"

#include <SDL.h>
#include <sys/resource.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <stdexcept>
#include <string>
#include <vector>

namespace engine::gl {
namespace {

// Never destroyed: what dies at the program's very end still reports here.
struct Graves {
    std::mutex lock;
    std::vector<std::pair<Kind, GLuint>> names;
};
Graves& graves = *new Graves;
Screen screen;

// A software driver fills pictures on as many threads as there are cores. They stand back when the game, or the driver's
// own thread, has something to do: else both may wait for some milliseconds in the middle of a frame.
void StandBack() {
    for (const auto& thread : std::filesystem::directory_iterator("/proc/self/task")) {
        std::string name;
        std::getline(std::ifstream(thread.path() / "comm"), name);
        if (name.starts_with("llvmpipe"))
            setpriority(PRIO_PROCESS, static_cast<id_t>(std::stoul(thread.path().filename().string())), 5);
    }
}

[[noreturn]] void Fail() { throw std::runtime_error(std::string("There is nothing to draw on: ") + SDL_GetError()); }

}  // namespace

const Screen& Open(int width, int height) {
    if (screen.Handle) return screen;
    if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) setenv("SDL_VIDEODRIVER", "offscreen", 0);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail();
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    // Where the driver can, it works on a thread of its own, beside the game. It would announce that at length.
    const bool quiet = !std::getenv("MESA_DEBUG") && setenv("mesa_glthread", "true", 0) == 0;
    if (quiet) setenv("MESA_DEBUG", "silent", 1);
    SDL_Window* window = SDL_CreateWindow("", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                          SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    const bool made = window && SDL_GL_CreateContext(window);
    if (quiet) unsetenv("MESA_DEBUG");
    if (!made) Fail();
    SDL_GL_SetSwapInterval(1);
    const std::string_view adapter = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    screen = {window, std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen",
              adapter.starts_with("llvmpipe") || adapter.starts_with("softpipe")};
    if (screen.Software) StandBack();
    return screen;
}

void Discard(Kind kind, GLuint name) {
    std::lock_guard hold(graves.lock);
    graves.names.emplace_back(kind, name);
}

void Sweep() {
    std::vector<std::pair<Kind, GLuint>> names;
    {
        std::lock_guard hold(graves.lock);
        names.swap(graves.names);
    }
    for (auto [kind, name] : names) switch (kind) {
            case Kind::Texture:
                glDeleteTextures(1, &name);
                break;
            case Kind::Buffer:
                glDeleteBuffers(1, &name);
                break;
            case Kind::Framebuffer:
                glDeleteFramebuffers(1, &name);
                break;
            case Kind::Renderbuffer:
                glDeleteRenderbuffers(1, &name);
                break;
            case Kind::VertexArray:
                glDeleteVertexArrays(1, &name);
                break;
            case Kind::Program:
                glDeleteProgram(name);
                break;
        }
}

}  // namespace engine::gl
