#pragma once
#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/npc/dialogs/DialogPhraseModel.h"

#include <memory>

namespace npc {

class DialogsData;
struct DialogPhraseValue;

// The phrases of all people, linked with each other. A wrong row costs only itself, and a line in the log.
class DialogsPool final : public engine::Implements<> {
public:
    explicit DialogsPool(DialogsData& data);
    const std::vector<std::unique_ptr<DialogPhraseModel>>& GetAll() const { return _phrases; }  // in the table's order
    DialogPhraseModel* GetDialog(const std::string& npc, const std::string& uid) const;         // may be none
    const DialogRequirementModel* GetRequirement(const std::string& phraseUid) const;           // may be none

private:
    void Add(const std::string& npc, const DialogPhraseValue& row);
    void Link(const DialogsData& data, const std::string& npc, const DialogPhraseValue& row);
    std::vector<std::unique_ptr<DialogPhraseModel>> _phrases;
    engine::OrderedMap<std::string, DialogRequirementModel> _requirements;
};

}  // namespace npc
