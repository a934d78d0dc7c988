#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Resources.h"

#include <string>

namespace app {

// Addresses on the web, from content/tables/Links.json. An empty one: there is no such page.
struct Links {
    std::string TermsOfUse, Privacy;
    std::string Geo;          // tells in which country the player is
    std::string Sandbox;      // the page of our other game, for building alone; without it this one offers a sandbox
    std::string AssetServer;  // {0}: the prefix that Geo tells
    std::string Store;        // this game's page, where players rate it
    std::string Feedback;     // takes their letters
    std::string Promotion;    // a folder, with a slash at its end: which other games there are
    std::string StorePage;    // of another game; {0}: its package
    FIELDS(TermsOfUse, Privacy, Geo, Sandbox, AssetServer, Store, Feedback, Promotion, StorePage)

    static Links Read(engine::Resources& resources) {
        const auto links = resources.Table<Links>("Links");
        return links ? *links : Links();
    }
};

}  // namespace app
