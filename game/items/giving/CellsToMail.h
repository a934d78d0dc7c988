#pragma once
#include <string>

namespace shop {
class MailManager;
}

namespace items {

class ContainersFactory;
struct Cell;
struct ItemForAdd;

// What the player can't keep goes into his mail. No mail holds a bag with things in it: these go first, each in a mail
// of its own.
struct CellsToMail {
    using FromContainer = void;
    ContainersFactory& _containersFactory;
    shop::MailManager& _mailManager;

    void Send(Cell& cell, const std::string& placement) const;  // and empties it
    void Send(const ItemForAdd& item, const std::string& placement) const;

private:
    void Unpack(const std::string& item, int bagUnique, const std::string& placement) const;
};

}  // namespace items
