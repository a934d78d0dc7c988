#pragma once
// The saved records of one kind, a list for each key; pieces, extractors and turrets are kept in such lists. A record
// has a Unique and an InstanceId, like NewBuildValue, and Update(patch) copies all but the first. It stays where it is
// in memory until it is removed.

#include "game/building/pieces/NewBuildKey.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>
#include <list>
#include <map>
#include <string>
#include <typeinfo>
#include <utility>

namespace building {

template <class T>
struct BuildingList {
    std::list<T> Data;
    FIELDS(Data)
};

template <class T>
class BuildingSaver {
public:
    BuildingSaver(framework::IDataService& dataService, std::string saveKey)
        : _dataService(dataService), _saveKey(std::move(saveKey)) {}

    std::string GetSaveKey(NewBuildKey key) const { return _saveKey + "." + engine::ToText(key); }
    BuildingList<T> Load(NewBuildKey key) { return _dataService.GetObject(GetSaveKey(key), BuildingList<T>()); }
    void Save(const BuildingList<T>& list, NewBuildKey key) {
        _dataService.SetObject(GetSaveKey(key), list);
        _dataService.Save();
    }

private:
    framework::IDataService& _dataService;
    std::string _saveKey;
};

template <class T>
class BuildingData {
public:
    BuildingData(framework::IDataService& dataService, std::string saveKey) : _saver(dataService, std::move(saveKey)) {
        for (const NewBuildKey key : engine::MembersOf<NewBuildKey>()) _data[key] = _saver.Load(key);
    }
    virtual ~BuildingData() = default;

    T& AddAndSave(T value, NewBuildKey key) {
        T& added = _data[key].Data.emplace_back(std::move(value));
        Save(key);
        return added;
    }
    void UpdateAndSave(const T& value, NewBuildKey key) {  // changes the record of the same Unique, if there is one
        T* known = Find(key, &T::Unique, value.Unique);
        if (!known) return;
        known->Update(value);
        Save(key);
    }
    void RemoveAndSave(NewBuildKey key, int instanceId) { Remove(key, GetByInstanceId(key, instanceId)); }
    void RemoveAndSave(NewBuildKey key, const std::string& unique) { Remove(key, GetByUniqueId(key, unique)); }
    void Save(NewBuildKey key) {
        _saver.Save(_data[key], key);
        _isDataChanged = true;
    }

    T* TryGet(const std::string& unique) { return Find(&T::Unique, unique); }  // none for a new one
    // When no record is found, that is logged. Without a key, the lists of all keys are searched.
    virtual T* GetByUniqueId(NewBuildKey key, const std::string& unique) {
        return Logged(Find(key, &T::Unique, unique), "uniqueId " + unique);
    }
    virtual T* GetByUniqueId(const std::string& unique) {
        return Logged(Find(&T::Unique, unique), "uniqueId " + unique);
    }
    virtual T* GetByInstanceId(NewBuildKey key, int instanceId) {
        return Logged(Find(key, &T::InstanceId, instanceId), "instanceId " + std::to_string(instanceId));
    }
    virtual T* GetByInstanceId(int instanceId) {
        return Logged(Find(&T::InstanceId, instanceId), "instanceId " + std::to_string(instanceId));
    }
    virtual std::list<T>& GetAll(NewBuildKey key) { return _data[key].Data; }
    const std::list<T>& GetAll(NewBuildKey key) const { return _data.at(key).Data; }

    bool IsEmpty(NewBuildKey key) const { return _data.at(key).Data.empty(); }
    bool IsChanged() { return std::exchange(_isDataChanged, false); }  // since it was last asked

private:
    template <class Field, class Id>
    T* Find(NewBuildKey key, Field field, const Id& id) {
        std::list<T>& list = _data[key].Data;
        const auto found = std::find_if(list.begin(), list.end(), [&](const T& each) { return each.*field == id; });
        return found == list.end() ? nullptr : &*found;
    }
    template <class Field, class Id>
    T* Find(Field field, const Id& id) {
        for (auto& [key, list] : _data)
            if (T* found = Find(key, field, id)) return found;
        return nullptr;
    }
    void Remove(NewBuildKey key, const T* value) {
        if (!value) return;
        _data[key].Data.remove_if([&](const T& each) { return &each == value; });
        Save(key);
    }
    static T* Logged(T* found, const std::string& sought) {
        if (!found)
            engine::LogError("[BuildingData][" + engine::Readable(typeid(T).name()) +
                             "] Не удалось найти постройку с " + sought);
        return found;
    }

    BuildingSaver<T> _saver;
    std::map<NewBuildKey, BuildingList<T>> _data;
    bool _isDataChanged = true;
};

}  // namespace building
