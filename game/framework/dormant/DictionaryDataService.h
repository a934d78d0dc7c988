#pragma once
// Stores that hold their values in memory and persist the whole map as one text of another store. Nothing binds them; a
// project that wants its saves scrambled or enciphered does. An absent number reads as the least of its type.

#include "engine/container/Container.h"
#include "game/framework/storage/IDataService.h"

#include <map>

namespace framework {

class DictionaryDataService : public engine::Implements<IDataService> {
public:
    DictionaryDataService(std::string key, IDataService& service) : _key(std::move(key)), _service(service) {}

    std::string GetString(const std::string& key) override { return GetString(key, ""); }
    std::string GetString(const std::string& key, const std::string& otherwise) override;
    void SetString(const std::string& key, const std::string& value) override { Set(key, value); }
    int GetInt(const std::string& key) override;
    int GetInt(const std::string& key, int otherwise) override;
    void SetInt(const std::string& key, int value) override;
    std::int64_t GetLong(const std::string& key) override;
    std::int64_t GetLong(const std::string& key, std::int64_t otherwise) override;
    void SetLong(const std::string& key, std::int64_t value) override;
    float GetFloat(const std::string& key) override;
    float GetFloat(const std::string& key, float otherwise) override;
    void SetFloat(const std::string& key, float value) override;
    bool GetBool(const std::string& key) override { return GetBool(key, false); }
    bool GetBool(const std::string& key, bool otherwise) override;
    void SetBool(const std::string& key, bool value) override { Set(key, std::string(1, value)); }
    engine::Vector3 GetVector3(const std::string&) override;
    void SetVector3(const std::string&, engine::Vector3) override;

    bool Has(const std::string& key) override { return _db.contains(EntryKey(key)); }
    void Delete(const std::string& key) override { _db.erase(EntryKey(key)); }
    void Clear() override { _db.clear(); }
    void Save() override;
    void Load() override;  // what can't be read is told to the log, and the rest stays

protected:
    // How entries, and the whole map, are hidden from curious eyes.
    virtual std::string Scramble(std::string bytes) const { return bytes; }  // its own inverse
    virtual std::optional<std::string> Wrap(const std::string& bytes) const { return bytes; }
    virtual std::optional<std::string> Unwrap(const std::string& bytes) const { return bytes; }

private:
    std::optional<std::string> GetRecord(const std::string& key) override;
    void SetRecord(const std::string& key, const std::string& json) override { Set(key, json); }
    std::optional<std::vector<std::string>> GetRecords(const std::string&) override;
    void SetRecords(const std::string&, const std::vector<std::string>&) override;
    void Unreadable(const std::string& key) override;

    std::string EntryKey(const std::string& key) const;
    void Set(const std::string& key, std::string bytes) { _db[EntryKey(key)] = Scramble(std::move(bytes)); }
    std::optional<std::string> Bytes(const std::string& key) const;
    template <class T>
    T Number(const std::string& key, T otherwise) const;

    const std::string _key;
    IDataService& _service;
    std::map<std::string, std::string> _db;
};

// Keys and values mixed with a password, which must not be empty.
class EncryptedIOs : public DictionaryDataService {
public:
    EncryptedIOs(std::string password, IDataService& service);

protected:
    std::string Scramble(std::string bytes) const override;

private:
    const std::string _password;
};

// The same, and the whole map enciphered: a key of 32 bytes, a start of 16.
class Encrypted final : public EncryptedIOs {
public:
    Encrypted(std::string password, std::string key, std::string iv, IDataService& service)
        : EncryptedIOs(std::move(password), service), _cipherKey(std::move(key)), _iv(std::move(iv)) {}

private:
    std::optional<std::string> Wrap(const std::string& bytes) const override;
    std::optional<std::string> Unwrap(const std::string& bytes) const override;
    const std::string _cipherKey, _iv;
};

// Stands for a phone's own store: reads nothing, keeps nothing.
class AndroidDataService final : public engine::Implements<IDataService> {
public:
    std::string GetString(const std::string&) override { return ""; }
    std::string GetString(const std::string&, const std::string&) override { return ""; }
    void SetString(const std::string&, const std::string&) override {}
    int GetInt(const std::string&) override { return 0; }
    int GetInt(const std::string&, int) override { return 0; }
    void SetInt(const std::string&, int) override {}
    std::int64_t GetLong(const std::string&) override { return 0; }
    std::int64_t GetLong(const std::string&, std::int64_t) override { return 0; }
    void SetLong(const std::string&, std::int64_t) override {}
    float GetFloat(const std::string&) override { return 0; }
    float GetFloat(const std::string&, float) override { return 0; }
    void SetFloat(const std::string&, float) override {}
    bool GetBool(const std::string&) override { return false; }
    bool GetBool(const std::string&, bool) override { return false; }
    void SetBool(const std::string&, bool) override {}
    engine::Vector3 GetVector3(const std::string&) override;
    void SetVector3(const std::string&, engine::Vector3) override {}
    bool Has(const std::string&) override { return false; }
    void Delete(const std::string&) override {}
    void Save() override {}
    void Load() override;
    void Clear() override {}

private:
    std::optional<std::string> GetRecord(const std::string&) override { return ""; }
    void SetRecord(const std::string&, const std::string&) override {}
    std::optional<std::vector<std::string>> GetRecords(const std::string&) override;
    void SetRecords(const std::string&, const std::vector<std::string>&) override;
    void Unreadable(const std::string&) override;
};

}  // namespace framework
