#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Resources.h"

#include <string>

namespace app {

// Pages outside the game; an empty one is none.
struct Links {
    std::string TermsOfUse, Privacy;
    std::string Geo;      // tells in which country the player is
    std::string Sandbox;  // our other game's page in the store
    std::string AssetServer;  // {0}: the prefix that Geo tells
    std::string Store;        // this game's page, where players rate it
    FIELDS(TermsOfUse, Privacy, Geo, Sandbox, AssetServer, Store)

    static Links Read(engine::Resources& resources) {
        const auto links = resources.Table<Links>("Links");
        return links ? *links : Links();
    }
};

}  // namespace app
