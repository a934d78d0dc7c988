#pragma once
#include "tests/support/Play.h"

#include <map>

namespace actions {
class Movement;
}
namespace chains {
struct ChainValue;
}
namespace stations {
class UIStationComponent;
}

// A player on his raft, with what tests ask and give him.
struct RaftPlay : engine::Play {
    using Play::Play;

    void WaitForRaft();  // nothing loads any more
    void Restart() { Kill(), Start(), WaitForRaft(); }
    void GoDown(const std::string& place = "Loc_Start");              // he stands there
    void WalkAhead(double seconds);                                   // with the stick
    void Give(const std::string& item, int count = 1, int rare = 0);  // what finds room
    void FillBackpack();                                              // the largest, with another thing in each cell
    // On the home raft, as building does it with a piece that is saved.
    stations::UIStationComponent& Place(const std::string& station, engine::Vector3 at);
    actions::Movement& Player();
    void Hold(const std::string& item);  // in his hand
    void StrikeWhenPressed();            // and never by himself
    int& Dublons();
    int Coins();
    int InMail(const std::string& item);
    int Has(const std::string& item);         // in his pockets and bags
    std::string Complaints() const;           // errors and warnings in the log: an honest game has none
    std::map<std::string, int> Everything();  // how many of each thing lie anywhere in the save
};

// "Fire.3": the step that leads him now: a hint's, else the story's.
std::string StepNow(engine::Play& game);

void PassFirstScreens(engine::Play& game);  // of the menu, and the subscription after them

// Writes a save in which the story has come to this quest: all before it is done, and it begins. Gates are as they
// were: who also names one open, in "location.travel.PLACE", writes the count "repair.Mend_PLACE", too.
void TellStoryUntil(engine::KeyValueStore& store, const std::string& quest);

bool IsAside(const chains::ChainValue& chain);  // it merely shows him something, and may never come

// What still comes to him by itself: nothing but what a test is about.
struct Visitors {
    bool Burrower = false;  // the sand hears him
    bool Enemies = false;   // somebody lives in the places
    bool Offers = false;    // first screens, gifts, time offers
    bool Quests = false;    // all of them are still to come
    bool Guides = false;    // fingers and lessons lead him
};

// A player with the story behind him: all that it opens is open. Tests of what waits for the story begin so.
struct AfterStory : RaftPlay {
    explicit AfterStory(engine::PlayOptions options = {.Scene = "Game"}, Visitors visitors = {});
    void Start() override;

private:
    void KeepQuiet();
    Visitors _visitors;
};
