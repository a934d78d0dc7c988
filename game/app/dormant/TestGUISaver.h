#pragma once
#include "game/framework/storage/IDataService.h"

#include <string>

namespace app {

// Keeps the switches of a test window, under keys of its own.
class TestGUISaver final {
public:
    explicit TestGUISaver(framework::IDataService& store) : _store(store) {}
    void SaveBool(const std::string& key, bool value) { _store.SetBool(GetSaveKey(key), value), _store.Save(); }
    bool LoadBool(const std::string& key) const { return _store.GetBool(GetSaveKey(key)); }
    void SaveInt(const std::string& key, int value) { _store.SetInt(GetSaveKey(key), value), _store.Save(); }
    int LoadInt(const std::string& key) const { return _store.GetInt(GetSaveKey(key)); }

private:
    static std::string GetSaveKey(const std::string& key) { return "test.gui.save.values." + key; }
    framework::IDataService& _store;
};

}  // namespace app
