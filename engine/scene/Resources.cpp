#include "engine/scene/Resources.h"

#include "engine/container/Container.h"
#include "engine/core/JsonReader.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/storage/AssetBundle.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <filesystem>
#include <set>
#include <unordered_set>

namespace engine {
namespace {

struct Kind {
    const char* name;
    Resources::Loader load;
};
std::map<TypeId, Kind>& Kinds() {
    static std::map<TypeId, Kind> kinds;
    return kinds;
}

class RecordReader final : public JsonReader {
public:
    using JsonReader::JsonReader;
    std::set<std::string> Unread;  // fields that nobody asked for: misspelt, as a rule

private:
    bool Enter(std::string_view name) override {
        const bool isThere = JsonReader::Enter(name);
        if (isThere) _read.insert(&Here());
        return isThere;
    }
    void EndRecord() override {
        if (!Here().IsObject()) return;
        for (const auto& [name, value] : Here().GetObject())
            if (!_read.contains(&value)) Unread.insert(name.GetString());
    }
    std::unordered_set<const rapidjson::Value*> _read;
};

}  // namespace

Resources::Resources(World& world) : System(world) {}
Resources::~Resources() = default;

bool Resources::Register(TypeId type, const char* typeName, Loader loader) {
    Kinds()[type] = {typeName, std::move(loader)};
    return true;
}

std::unique_ptr<std::string> Resources::Read(const std::string& path) const {
    auto text = ReadFile(_folder + "/" + path);
    if (!text) text = AssetBundle::ReadMounted(path);
    return text ? std::make_unique<std::string>(std::move(*text)) : nullptr;
}

std::shared_ptr<void> Resources::Find(TypeId type, const std::string& name, bool needed, const Loader& otherwise) {
    const auto kind = Kinds().find(type);
    const std::string what = kind == Kinds().end() ? "table" : kind->second.name;
    // What is missing is remembered too, so that it is looked for and logged once.
    auto [kept, fresh] = _kept.try_emplace({type, name});
    if (fresh) {
        const Loader& load = kind == Kinds().end() ? otherwise : kind->second.load;
        std::shared_ptr<void> made;
        if (load) Guarded("loading the " + what + " " + name, [&] { made = load(*this, name); });
        kept = _kept.try_emplace({type, name}).first;  // loading may have forgotten it
        kept->second.resource = std::move(made);
    }
    if (!kept->second.resource && needed && !std::exchange(kept->second.missed, true))
        LogWarning("there is no " + what + " called \"" + name + "\"");
    return kept->second.resource;
}

void Resources::Forget(TypeId type, const std::string& name) {
    std::erase_if(_kept, [&](auto& entry) {
        const auto& [of, called] = entry.first;
        return of == type && (called == name || (name.ends_with('/') && called.starts_with(name)));
    });
}

std::vector<std::string> Resources::List(const std::string& path) const {
    std::vector<std::string> names;
    std::error_code none;
    for (auto& entry : std::filesystem::directory_iterator(_folder + "/" + path, none))
        names.push_back(entry.path().filename().string());
    std::sort(names.begin(), names.end());
    return names;
}

bool Resources::ReadRecord(const std::string& path, void (*describe)(Fields&, void*), void* record) const {
    const auto text = Read(path + ".json");
    if (!text) return false;
    const std::string file = "content/" + path + ".json";
    rapidjson::Document document;
    if (!JsonReader::Parse(*text, document)) {
        LogWarning(file + " is broken in " + LineOf(*text, document.GetErrorOffset()));
        return false;
    }
    RecordReader reader(document);
    describe(reader, record);
    for (const std::string& field : reader.Unread)
        LogWarning(file + ", " + LineOf(*text, text->find('"' + field + '"')) + ": there is no field \"" + field + '"');
    if (!reader.Fits()) LogWarning(file + " holds something else");
    return reader.Fits();
}

}  // namespace engine

SYSTEM(engine::Resources)
