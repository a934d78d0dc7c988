#include "game/menus/photo/FileTexture.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/time/Clock.h"

namespace menus {
namespace {

constexpr const char* fileFormat = "raft_{0}";
constexpr int quality = 95;  // of a JPEG

}  // namespace

std::string FileTexture::GetFileName(const std::string& extension, const std::string& name,
                                     const std::string& folder) const {
    return engine::Format(
        "{0}/{1}.{2}", folder.empty() ? _files.Saves() : folder,
        name.empty() ? engine::Format(fileFormat, engine::ToText(_clock.Now(), "yyyy-MM-dd_HH-mm-ss")) : name,
        extension);
}
std::string FileTexture::SaveToJpg(const engine::Texture& photo, const std::string& name, const std::string& folder) {
    return Save(_files, photo, GetFileName("jpg", name, folder));
}
std::string FileTexture::Save(engine::Files& files, const engine::Texture& photo, const std::string& file) {
    return files.Write(file, photo.ToJpeg(quality)) ? file : "";  // what went wrong stands in the log
}

}  // namespace menus

SERVICE(menus::FileTexture)
