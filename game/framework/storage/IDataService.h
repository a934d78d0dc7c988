#pragma once
// All that the game keeps between runs: typed values under text keys. A value carries no mark of its kind: who reads a
// key decides how its text is understood. Who writes calls Save afterwards.

#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/core/Maths.h"
#include "engine/core/Text.h"

#include <cstdint>
#include <exception>
#include <optional>
#include <string>
#include <vector>

namespace framework {

struct IDataService {
    virtual ~IDataService() = default;

    // Without `otherwise` an absent key reads as an empty text, 0, false, the zero vector.
    virtual std::string GetString(const std::string& key) = 0;
    virtual std::string GetString(const std::string& key, const std::string& otherwise) = 0;
    virtual void SetString(const std::string& key, const std::string& value) = 0;
    virtual int GetInt(const std::string& key) = 0;
    virtual int GetInt(const std::string& key, int otherwise) = 0;
    virtual void SetInt(const std::string& key, int value) = 0;
    int AddInt(const std::string& key, int more = 1, int otherwise = 0) {  // keeps and answers the sum, which saturates
        const int sum = engine::ToInt(static_cast<double>(GetInt(key, otherwise)) + more);
        SetInt(key, sum);
        return sum;
    }
    virtual std::int64_t GetLong(const std::string& key) = 0;
    virtual std::int64_t GetLong(const std::string& key, std::int64_t otherwise) = 0;
    virtual void SetLong(const std::string& key, std::int64_t value) = 0;
    virtual float GetFloat(const std::string& key) = 0;
    virtual float GetFloat(const std::string& key, float otherwise) = 0;
    virtual void SetFloat(const std::string& key, float value) = 0;
    virtual bool GetBool(const std::string& key) = 0;
    virtual bool GetBool(const std::string& key, bool otherwise) = 0;
    virtual void SetBool(const std::string& key, bool value) = 0;
    virtual engine::Vector3 GetVector3(const std::string& key) = 0;
    virtual void SetVector3(const std::string& key, engine::Vector3 value) = 0;

    // Records. One that can't be read is kept under a spare key.
    template <class T>
    std::optional<T> GetObject(const std::string& key) {
        const std::optional<std::string> text = GetRecord(key);
        return text && !text->empty() ? Read<T>(key, *text) : std::nullopt;
    }
    template <class T>
    T GetObject(const std::string& key, T otherwise) {
        const std::optional<std::string> text = GetRecord(key);
        if (text && text->empty()) return T{};
        std::optional<T> value = text ? Read<T>(key, *text) : std::nullopt;
        return value ? std::move(*value) : std::move(otherwise);
    }
    template <class T>
    void SetObject(const std::string& key, const T& value) {
        SetRecord(key, engine::ToJson(value));
    }

    // None for an absent key, which isn't the same as an empty list. Whole records outlast a damaged one between them.
    template <class T>
    std::optional<std::vector<T>> GetList(const std::string& key) {
        const std::optional<std::vector<std::string>> texts = GetRecords(key);
        if (!texts) return std::nullopt;
        std::vector<T> list;
        for (const std::string& text : *texts)
            if (std::optional<T> value = Parsed<T>(text)) list.push_back(std::move(*value));
        if (list.size() < texts->size()) Unreadable(key), SetList(key, list);
        return list;
    }
    template <class T>
    void SetList(const std::string& key, const std::vector<T>& list) {
        std::vector<std::string> texts;
        for (const T& value : list) texts.push_back(engine::ToJson(value));
        SetRecords(key, texts);
    }

    virtual bool Has(const std::string& key) = 0;
    virtual void Delete(const std::string& key) = 0;
    virtual void Save() = 0;
    virtual void Load() = 0;
    virtual void Clear() = 0;  // the keys of every feature

protected:
    // As JSON; an empty text stands for no record.
    virtual std::optional<std::string> GetRecord(const std::string& key) = 0;
    virtual void SetRecord(const std::string& key, const std::string& json) = 0;
    virtual std::optional<std::vector<std::string>> GetRecords(const std::string& key) = 0;
    virtual void SetRecords(const std::string& key, const std::vector<std::string>& json) = 0;
    virtual void Unreadable(const std::string& key) = 0;  // where it returns, the key counts as absent

private:
    template <class T>
    static std::optional<T> Parsed(const std::string& json) {
        T value{};
        try {  // a record may refuse what it has read
            if (engine::FromJson(json, value)) return value;
        } catch (const std::exception& error) {
            engine::LogError(error.what());
        }
        return std::nullopt;
    }
    template <class T>
    std::optional<T> Read(const std::string& key, const std::string& json) {
        std::optional<T> value = Parsed<T>(json);
        if (!value) Unreadable(key);
        return value;
    }
};

}  // namespace framework
