#pragma once
// A feature's saved state: one record under one key.

#include "game/framework/storage/IDataService.h"

namespace framework {

template <class TVo>
struct IDao {
    virtual ~IDao() = default;
    virtual void Save(const TVo& vo) = 0;
    virtual std::optional<TVo> Load() = 0;
    virtual bool IsExist() = 0;
};

template <class TVo>
class PersistenceDaoBase : public virtual IDao<TVo> {
public:
    void Save(const TVo& vo) override { _dataService.SetObject(_saveKey, vo); }  // the caller saves the store
    std::optional<TVo> Load() override { return _dataService.template GetObject<TVo>(_saveKey); }
    bool IsExist() override { return _dataService.Has(_saveKey); }

protected:
    PersistenceDaoBase(IDataService& dataService, std::string saveKey)
        : _dataService(dataService), _saveKey(std::move(saveKey)) {}
    IDataService& _dataService;
    const std::string _saveKey;
};

template <class TVo, class TDao>
class PersistenceStateBase {
public:
    virtual ~PersistenceStateBase() = default;
    void Save() { Dao.Save(ConvertToVo()); }
    TDao& Dao;

protected:
    explicit PersistenceStateBase(TDao& dao) : Dao(dao) {}
    virtual TVo ConvertToVo() = 0;
};

// A flag that reaches the store at once.
class SaveValue {
public:
    explicit SaveValue(IDataService& dataService) : _dataService(dataService) {}
    void SetBool(const std::string& key, bool value) { _dataService.SetBool(key, value), _dataService.Save(); }
    bool GetBool(const std::string& key) { return _dataService.GetBool(key); }
    void Reset(const std::string& key) { _dataService.Delete(key); }

private:
    IDataService& _dataService;
};

}  // namespace framework
