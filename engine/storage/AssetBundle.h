#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Content that came after the program: one file, a zip of content files under their paths
// ("templates/Enemy/Wolf.json"). While it is mounted, they are found wherever the program's own folder has no such
// file.
class AssetBundle {
public:
    static std::shared_ptr<const AssetBundle> Load(const std::string& file);  // none: no such file, or a damaged one

    const std::string* Read(const std::string& path) const;
    std::string Find(std::string_view name) const;  // "Wolf": the resource "Enemy/Wolf"; empty without one

    static void Mount(std::shared_ptr<const AssetBundle> bundle);
    static void Unmount(const std::shared_ptr<const AssetBundle>& bundle);
    // From any thread.
    static std::optional<std::string> ReadMounted(const std::string& path);
    static std::vector<std::string> ListMounted(const std::string& folder);  // the paths of its own files

private:
    std::map<std::string, std::string> _files;
};

}  // namespace engine
