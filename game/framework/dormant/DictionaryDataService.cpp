#include "game/framework/dormant/DictionaryDataService.h"

#include "engine/core/Log.h"
#include "engine/storage/Cipher.h"

#include <cstring>
#include <limits>
#include <stdexcept>

namespace framework {
namespace {

constexpr const char* StoredUnder = "v7Qm2LkT9xRb4WdZ";

struct Dictionary {
    std::vector<std::string> Keys, Values;
    FIELDS(Keys, Values)
};

[[noreturn]] void NotImplemented() { throw std::logic_error("The method or operation is not implemented."); }

template <class T>
std::string ToBytes(T value) {
    std::string bytes(sizeof value, '\0');
    std::memcpy(bytes.data(), &value, sizeof value);
    return bytes;
}

}  // namespace

std::string DictionaryDataService::EntryKey(const std::string& key) const { return engine::ToBase64(Scramble(key)); }

std::optional<std::string> DictionaryDataService::Bytes(const std::string& key) const {
    const auto entry = _db.find(EntryKey(key));
    return entry == _db.end() ? std::nullopt : std::optional(Scramble(entry->second));
}

// Each key is read as the kind that it was written as.
template <class T>
T DictionaryDataService::Number(const std::string& key, T otherwise) const {
    const auto bytes = Bytes(key);
    if (!bytes) return otherwise;
    if (bytes->size() != sizeof otherwise) throw std::invalid_argument("\"" + key + "\" holds a value of another kind");
    std::memcpy(&otherwise, bytes->data(), sizeof otherwise);
    return otherwise;
}

std::string DictionaryDataService::GetString(const std::string& key, const std::string& otherwise) {
    return Bytes(key).value_or(otherwise);
}
int DictionaryDataService::GetInt(const std::string& key) { return GetInt(key, std::numeric_limits<int>::min()); }
int DictionaryDataService::GetInt(const std::string& key, int otherwise) { return Number(key, otherwise); }
void DictionaryDataService::SetInt(const std::string& key, int value) { Set(key, ToBytes(value)); }
std::int64_t DictionaryDataService::GetLong(const std::string& key) {
    return GetLong(key, std::numeric_limits<std::int64_t>::min());
}
std::int64_t DictionaryDataService::GetLong(const std::string& key, std::int64_t otherwise) {
    return Number(key, otherwise);
}
void DictionaryDataService::SetLong(const std::string& key, std::int64_t value) { Set(key, ToBytes(value)); }
float DictionaryDataService::GetFloat(const std::string& key) {
    return GetFloat(key, std::numeric_limits<float>::lowest());
}
float DictionaryDataService::GetFloat(const std::string& key, float otherwise) { return Number(key, otherwise); }
void DictionaryDataService::SetFloat(const std::string& key, float value) { Set(key, ToBytes(value)); }
bool DictionaryDataService::GetBool(const std::string& key, bool otherwise) {
    return Number(key, char(otherwise)) != 0;
}
engine::Vector3 DictionaryDataService::GetVector3(const std::string&) { NotImplemented(); }
void DictionaryDataService::SetVector3(const std::string&, engine::Vector3) { NotImplemented(); }
std::optional<std::vector<std::string>> DictionaryDataService::GetRecords(const std::string&) { NotImplemented(); }
void DictionaryDataService::SetRecords(const std::string&, const std::vector<std::string>&) { NotImplemented(); }

std::optional<std::string> DictionaryDataService::GetRecord(const std::string& key) { return Bytes(key); }
void DictionaryDataService::Unreadable(const std::string& key) {
    throw std::runtime_error("\"" + key + "\" can't be read");
}

void DictionaryDataService::Save() {
    Dictionary stored;
    for (auto& [key, bytes] : _db) {
        stored.Keys.push_back(key);
        stored.Values.push_back(engine::ToBase64(bytes));
    }
    const auto wrapped = Wrap(engine::ToJson(stored));
    if (!wrapped) return engine::LogError("the store can't be enciphered: its key or its start has a wrong length");
    _service.SetString(_key, engine::ToBase64(*wrapped));
    _service.Save();
}

void DictionaryDataService::Load() {
    if (!_service.Has(_key)) return;
    Dictionary stored;
    const auto wrapped = engine::FromBase64(_service.GetString(_key));
    const auto json = wrapped ? Unwrap(*wrapped) : std::nullopt;
    if (!json || !engine::FromJson(*json, stored)) return engine::LogError("the store has a wrong format");
    for (std::size_t i = 0; i < stored.Keys.size(); ++i) {
        const auto bytes = i < stored.Values.size() ? engine::FromBase64(stored.Values[i]) : std::nullopt;
        if (!bytes) return engine::LogError("the store has a wrong format");
        _db[stored.Keys[i]] = *bytes;
    }
}

EncryptedIOs::EncryptedIOs(std::string password, IDataService& service)
    : DictionaryDataService(StoredUnder, service), _password(std::move(password)) {
    if (_password.empty()) throw std::invalid_argument("a store needs a password");
}

std::string EncryptedIOs::Scramble(std::string bytes) const {
    for (std::size_t i = 0; i < bytes.size(); ++i) bytes[i] ^= _password[i % _password.size()];
    return bytes;
}

std::optional<std::string> Encrypted::Wrap(const std::string& bytes) const {
    return engine::Encrypt(bytes, _cipherKey, _iv);
}
std::optional<std::string> Encrypted::Unwrap(const std::string& bytes) const {
    return engine::Decrypt(bytes, _cipherKey, _iv);
}

engine::Vector3 AndroidDataService::GetVector3(const std::string&) { NotImplemented(); }
void AndroidDataService::Load() { NotImplemented(); }
std::optional<std::vector<std::string>> AndroidDataService::GetRecords(const std::string&) { NotImplemented(); }
void AndroidDataService::SetRecords(const std::string&, const std::vector<std::string>&) { NotImplemented(); }
void AndroidDataService::Unreadable(const std::string&) { NotImplemented(); }

}  // namespace framework
