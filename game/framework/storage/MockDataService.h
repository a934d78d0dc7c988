#pragma once
#include "engine/container/Container.h"
#include "game/framework/storage/IDataService.h"

#include <stdexcept>

namespace engine {
class KeyValueStore;
}

namespace framework {

struct UnreadableRecord : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Each value is one text of the device's key-value store. It holds nothing itself, and raises what it can't read.
class MockDataService : public engine::Implements<IDataService> {
public:
    explicit MockDataService(engine::KeyValueStore& store) : _store(store) {}

    std::string GetString(const std::string& key) override;
    std::string GetString(const std::string& key, const std::string& otherwise) override;
    void SetString(const std::string& key, const std::string& value) override;
    int GetInt(const std::string& key) override;
    int GetInt(const std::string& key, int otherwise) override;
    void SetInt(const std::string& key, int value) override;
    std::int64_t GetLong(const std::string& key) override;
    std::int64_t GetLong(const std::string& key, std::int64_t otherwise) override;
    void SetLong(const std::string& key, std::int64_t value) override;
    float GetFloat(const std::string& key) override;
    float GetFloat(const std::string& key, float otherwise) override;
    void SetFloat(const std::string& key, float value) override;
    bool GetBool(const std::string& key) override;
    bool GetBool(const std::string& key, bool otherwise) override;
    void SetBool(const std::string& key, bool value) override;
    engine::Vector3 GetVector3(const std::string& key) override;
    void SetVector3(const std::string& key, engine::Vector3 value) override;

    bool Has(const std::string& key) override;
    void Delete(const std::string& key) override;
    void Save() override;
    void Load() override {}
    void Clear() override;

private:
    std::optional<std::string> GetRecord(const std::string& key) override;
    void SetRecord(const std::string& key, const std::string& json) override;
    std::optional<std::vector<std::string>> GetRecords(const std::string& key) override;
    void SetRecords(const std::string& key, const std::vector<std::string>& json) override;
    void Unreadable(const std::string& key) override;
    template <class T>
    T Number(const std::string& key, T otherwise);
    virtual void Fail(const std::string& why);

    engine::KeyValueStore& _store;
};

// The game's own store. It logs what it can't read, and answers as if that were absent: a damaged text costs only what
// it held, and stops no service that asks for it.
class SavedDataService final : public engine::Extends<MockDataService> {
public:
    explicit SavedDataService(engine::KeyValueStore& store) : Extends(store) {}

private:
    void Fail(const std::string& why) override;
};

}  // namespace framework
