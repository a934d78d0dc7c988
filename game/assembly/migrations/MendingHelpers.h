#pragma once
#include "engine/container/Container.h"
#include "game/npc/spawning/NpcSpawnVo.h"

namespace framework {
struct IDataService;
}

namespace assembly {

class SendAllItemsToMail;

// Steps that several changers share.
class UpdateChanger033_Helper final : public engine::Implements<> {
public:
    UpdateChanger033_Helper(framework::IDataService& dataService, SendAllItemsToMail& sendAllItemsToMail)
        : _dataService(dataService), _sendAllItemsToMail(sendAllItemsToMail) {}
    void ChangeItemsToArtefact();
    void SaveAllCurrency();
    void RemoveMapMaker();  // and brings the island's buildings into their newer form

private:
    framework::IDataService& _dataService;
    SendAllItemsToMail& _sendAllItemsToMail;
};

class UpdateChanger033_Helper2 final : public engine::Implements<> {
public:
    explicit UpdateChanger033_Helper2(framework::IDataService& dataService) : _dataService(dataService) {}
    void AddTrader() { Add("NpcTrader", "NpcTrader"); }
    void Add(const std::string& npc, const std::string& point);

private:
    framework::IDataService& _dataService;
};

}  // namespace assembly
