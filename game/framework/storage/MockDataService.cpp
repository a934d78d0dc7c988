#include "game/framework/storage/MockDataService.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/storage/KeyValueStore.h"
#include "game/framework/storage/SerializeVector3.h"

namespace framework {
namespace {

// Each element is a text of its own, so one odd element leaves the others' form alone.
struct SaveList {
    std::vector<std::string> List;
    FIELDS(List)
};

// A number of another kind, or a whole record: somebody asks wrongly, and the value isn't to blame.
bool IsHealthy(const std::string& text) {
    double number = 0;
    SaveList record;
    return engine::Parse(text, number) || engine::FromJson(text, record);
}

}  // namespace

std::string MockDataService::GetString(const std::string& key) { return _store.Get(key); }
std::string MockDataService::GetString(const std::string& key, const std::string& otherwise) {
    return _store.Get(key, otherwise);
}
void MockDataService::SetString(const std::string& key, const std::string& value) { _store.Set(key, value); }

// An empty text counts as 0. What is damaged is put aside like an unreadable record.
template <class T>
T MockDataService::Number(const std::string& key, T otherwise) {
    if (!Has(key)) return otherwise;
    const std::string text = _store.Get(key);
    T value = 0;
    if (text.empty() || engine::Parse(text, value)) return value;
    Fail("\"" + key + "\" holds no such number: " + text +
         (IsHealthy(text) ? "" : "; it is kept under \"" + _store.SetAside(key) + "\""));
    return otherwise;
}

int MockDataService::GetInt(const std::string& key) { return GetInt(key, 0); }
int MockDataService::GetInt(const std::string& key, int otherwise) { return Number(key, otherwise); }
void MockDataService::SetInt(const std::string& key, int value) { _store.Set(key, engine::ToText(value)); }

std::int64_t MockDataService::GetLong(const std::string& key) {
    std::int64_t value = 0;
    engine::Parse(_store.Get(key), value);
    return value;
}
std::int64_t MockDataService::GetLong(const std::string& key, std::int64_t otherwise) {
    return Has(key) ? GetLong(key) : otherwise;
}
void MockDataService::SetLong(const std::string& key, std::int64_t value) { _store.Set(key, engine::ToText(value)); }

float MockDataService::GetFloat(const std::string& key) { return GetFloat(key, 0); }
float MockDataService::GetFloat(const std::string& key, float otherwise) { return Number(key, otherwise); }
void MockDataService::SetFloat(const std::string& key, float value) {
    _store.Set(key, engine::ToText(std::isfinite(value) ? value : 0));
}

bool MockDataService::GetBool(const std::string& key) { return GetBool(key, false); }
bool MockDataService::GetBool(const std::string& key, bool otherwise) { return GetInt(key, otherwise) == 1; }
void MockDataService::SetBool(const std::string& key, bool value) { _store.Set(key, value ? "1" : "0"); }

engine::Vector3 MockDataService::GetVector3(const std::string& key) { return GetObject<SerializeVector3>(key, {}); }
void MockDataService::SetVector3(const std::string& key, engine::Vector3 value) {
    SetObject(key, SerializeVector3(value));
}

bool MockDataService::Has(const std::string& key) { return _store.Has(key); }
void MockDataService::Delete(const std::string& key) { _store.Delete(key); }
void MockDataService::Save() { _store.Save(); }
void MockDataService::Clear() { _store.Clear(); }

std::optional<std::string> MockDataService::GetRecord(const std::string& key) {
    std::string json = _store.Get(key);
    return json.empty() ? std::nullopt : std::optional(std::move(json));
}
void MockDataService::SetRecord(const std::string& key, const std::string& json) { _store.Set(key, json); }

std::optional<std::vector<std::string>> MockDataService::GetRecords(const std::string& key) {
    const std::optional<SaveList> saved = GetObject<SaveList>(key);
    return saved ? std::optional(saved->List) : std::nullopt;
}
void MockDataService::SetRecords(const std::string& key, const std::vector<std::string>& json) {
    SetObject(key, SaveList{json});
}

void MockDataService::Unreadable(const std::string& key) {
    Fail("\"" + key + "\" can't be read; its text is kept under \"" + _store.SetAside(key) + "\"");
}
void MockDataService::Fail(const std::string& why) { throw UnreadableRecord(why); }

void SavedDataService::Fail(const std::string& why) { engine::LogWarningOnce(why); }

}  // namespace framework

SERVICE(framework::MockDataService)
SERVICE(framework::SavedDataService)
