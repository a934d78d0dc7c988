#pragma once
#include "engine/container/Container.h"

#include <memory>
#include <string>

namespace engine {
class Clock;
class Files;
class Texture;
}  // namespace engine

namespace menus {

// Keeps pictures as files.
class FileTexture final : public engine::Implements<> {
public:
    FileTexture(engine::Files& files, engine::Clock& clock) : _files(files), _clock(clock) {}
    // Answers where it lies now, or an empty text. Without a name it is called by the time, without a folder it lies
    // among the saves.
    std::string SaveToJpg(const engine::Texture& photo, const std::string& name = "", const std::string& folder = "");
    std::string GetFileName(const std::string& extension, const std::string& name, const std::string& folder) const;
    // The same for work aside, which may outlast the scene and this service.
    static std::string Save(engine::Files& files, const engine::Texture& photo, const std::string& file);

private:
    engine::Files& _files;
    engine::Clock& _clock;
};

}  // namespace menus
