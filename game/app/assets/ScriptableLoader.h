#pragma once
#include "engine/core/Fields.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace app {

ENUM(ResourceFolders, Enemy, ResOnGardenbed, Trash, Grass, Drop, ResourcesOnIsland, Islands, Rafts, Common,
     ConstructionZarrow, Tools, Clothes, Player, Intro, Pickables, Map, Environment, WindowPremium, Atlases, Windows,
     CommonGraphic, WindowOffer, CommonMaterials, CommonModels, Graphic, CommonTextures, Localization, Music, Trees,
     LocationTiles, Construction, Sounds, MusicLocations, Props, Geyser, WindowSprites, Scenes, CommonLocations, Npc,
     CommonPrefabs, CommonAnimations)

std::string LowerCase(ResourceFolders folder);  // the name of its bundle

struct PrefabData {
    std::string Uid, Resource;  // what the game asks for, and the file in the folder
    FIELDS(Uid, Resource)
};
struct PrefabsData {
    ResourceFolders Folder{};
    std::vector<PrefabData> Prefabs;
    FIELDS(Folder, Prefabs)
};
struct AssetBundleData {
    ResourceFolders Folder{};
    int Version = 0, Size = 0, Hash = 0;
    FIELDS(Folder, Version, Size, Hash)
    std::string LowerCaseFolder() const { return LowerCase(Folder); }
};
struct ArchiveData {
    int Size = 0, Version = 0;
    FIELDS(Size, Version)
};

// A table: the file for each uid whose file has another name, and the bundles that can be downloaded.
class ScriptableLoader final : public engine::Trackable {
public:
    std::vector<PrefabsData> Prefabs;
    std::vector<AssetBundleData> AssetBundles;
    ArchiveData Data;
    int AssetBundlesFullSize = 0;
    FIELDS(Prefabs, AssetBundles, Data, AssetBundlesFullSize)

    const AssetBundleData* GetBundleData(const std::string& bundle) const;
};

}  // namespace app
