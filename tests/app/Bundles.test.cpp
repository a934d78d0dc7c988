// The way of the bundles from the asset server into the game, against a server on this machine that can misbehave.

#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/device/LocalServices.h"
#include "engine/scene/Templates.h"
#include "engine/shapes/Shape.h"
#include "engine/time/Routine.h"
#include "engine/web/Web.h"
#include "game/app/assets/IBundlesDownloadSystem.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/assets/bundles/ArchiveExtract.h"
#include "game/app/assets/bundles/BundlesLoading.h"
#include "game/app/assets/bundles/Constants.h"
#include "game/app/dormant/Helper.h"
#include "game/assembly/installers/FrameInstallers.h"
#include "game/framework/platform/Toolkit.h"
#include "tests/engine/web/TestServer.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>
#include <zip.h>

#include <map>
#include <mutex>

using namespace app;

namespace {

using Texts = std::map<std::string, std::string>;

std::string Zip(const Texts& files) {
    const engine::TestFolder folder;
    zip_t* zip = zip_open(folder.Path("zip").c_str(), ZIP_CREATE, nullptr);
    for (const auto& [name, text] : files) {
        const auto at = zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), 0);
        zip_set_file_compression(zip, static_cast<zip_uint64_t>(at), ZIP_CM_STORE, 0);
    }
    EXPECT_EQ(0, zip_close(zip));
    return *engine::Files(folder.Parts()).Read(folder.Path("zip"));
}

const std::string manifest = R"({"Dependencies": {"tools": ["enemy"]}})", blanks(250'000, ' ');
const Texts sent{{"Android", Zip({{"tables/AssetBundleManifest.json", manifest}})},
                 {"enemy", Zip({{"templates/Enemy/Wolf.json", R"({"name": "Grey"})"}})},
                 {"tools", Zip({{"templates/Tools/Hook.json", "{}"}, {"shapes/Tools/Later.json", blanks}})},
                 {"unknown", "to this version of the game"}};

struct Server {
    Texts Files;
    bool Ranges = true, Length = true, Hangs = false;
    std::size_t CutAt = std::string::npos, Surplus = 0;
    std::vector<std::string> Asked;  // "GET Data 0"

    std::string Answer(const std::string& request) {
        const std::string method = request.substr(0, request.find(' ')),
                          path = request.substr(method.size() + 1, request.find(" HTTP") - method.size() - 1);
        const std::string folder = "/AssetBundles/Android/1.0.0/";
        if (!path.starts_with(folder)) return "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n";
        const std::string& file = Files[path.substr(folder.size())];
        if (method == "HEAD")
            return "HTTP/1.1 200 OK\r\nConnection: close\r\n" +
                   (Length ? "Content-Length: " + std::to_string(file.size()) + "\r\n\r\n" : "\r\n");
        const auto range = request.find("Range: bytes=");
        const std::size_t from = std::stoul(request.substr(range + 13));
        Asked.push_back(path.substr(folder.size()) + " " + std::to_string(from));
        if (Hangs) return "";
        std::string body = (Ranges ? file.substr(from) : file) + std::string(Surplus, 'x');
        const std::string head = "HTTP/1.1 " + std::string(Ranges ? "206 Partial Content" : "200 OK") +
                                 "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) +
                                 (Ranges ? "\r\nContent-Range: bytes " + std::to_string(from) + "-/*" : "") +
                                 "\r\n\r\n";
        return head + body.substr(0, CutAt);
    }
};

struct Bundles : testing::Test, engine::Trackable {
    Bundles() {
        server.Files = {{"AssetBundles.zip", Zip(sent)}, {"Data", R"({"Size": 1, "Version": 7})"}};
        std::string address = listening.Url();
        address.pop_back();
        folder.Write("content/tables/Links.json", "{\"AssetServer\": \"" + address + "\"}");
        world->Get<engine::Resources>().SetFolder(folder.Path("content"));
        web.WaitForAnswers(true);
        loader.AssetBundles = {{ResourceFolders::Tools}, {ResourceFolders::Enemy}};
        loader.Data = {static_cast<int>(server.Files["AssetBundles.zip"].size()), 7};

        container.Bind(world.GetClock());
        container.Bind(files);
        container.Bind(device);
        container.Bind(app);
        container.Bind(web);
        container.Bind<engine::Reachability>(reachability);
        container.Bind(world->Get<engine::Routines>());
        container.Bind(world->Get<engine::Resources>());
        container.Bind(world->Get<BundlesManager>());
        container.Bind(loader);
        container.Bind<framework::Toolkit>();
        container.Bind<app::bundles::Constants>();
        assembly::DownloadInstaller::BindOrdinaryDownloader(container, engine::SystemKind::Android);
        world->Get<BundlesManager>().Init(container.Resolve<app::bundles::Constants>());
        world->Get<ResourceManager>().Init(loader);
        container.Start();
        system = &container.Resolve<IBundlesDownloadSystem>();
        system->OnDone().Listen(this, [this](bool success) { ends.push_back(success); });
    }
    void Frame(double seconds = 1.0 / 60) {
        world.Frame(seconds);
        web.BeginFrame();
        container.Tick();
        const ProgressState state = system->Info().State();
        if (stages.empty() || stages.back() != state) stages.push_back(state);
    }
    bool Download() {
        const auto before = ends.size();
        system->Download();
        for (int frame = 0; frame < 300 && ends.size() == before; ++frame) Frame();
        EXPECT_EQ(before + 1, ends.size());
        for (int frame = 0; frame < 5; ++frame) Frame();
        EXPECT_EQ(before + 1, ends.size()) << "told once";
        return ends.back();
    }
    std::string Extracted(const std::string& name) {
        return files.Read(folder.Path("saves/Extract/" + name)).value_or("");
    }
    std::string WolfsName() {
        const auto wolf = world->Get<ResourceManager>().GetPrefab(ResourceFolders::Enemy, "Wolf");
        return wolf ? wolf->Object().Name() : "";
    }

    Server server;
    TestServer listening{[this](const std::string& request) { return server.Answer(request); }};
    engine::TestFolder folder;
    engine::Files files{folder.Parts()};
    engine::TestWorld world;
    engine::Web web{world.GetClock(), files};
    engine::App app;
    engine::Device device{files, false, "id"};
    engine::StandIns outside;
    engine::LocalReachability reachability{outside};
    ScriptableLoader loader;
    engine::Container container;
    IBundlesDownloadSystem* system = nullptr;
    std::vector<bool> ends;
    std::vector<ProgressState> stages;
};
using Asked = std::vector<std::string>;

}  // namespace

TEST_F(Bundles, ComeFromTheServerIntoTheGame) {
    EXPECT_EQ("", WolfsName());
    EXPECT_TRUE(Download());
    EXPECT_EQ((Asked{"Data 0", "AssetBundles.zip 0"}), server.Asked);
    using enum ProgressState;
    EXPECT_EQ((std::vector{Downloading, Extracting, Loading, Done}), stages);
    EXPECT_EQ("Grey", WolfsName()) << "though it was missed before";
    EXPECT_TRUE(engine::Shape::Exists("Tools/Later"));
    EXPECT_EQ(sent.at("tools"), Extracted("tools"));
    EXPECT_EQ("", Extracted("unknown"));

    EXPECT_TRUE(Download());
    EXPECT_EQ(2u, server.Asked.size()) << "all is there";

    auto& resources = world->Get<ResourceManager>();
    resources.UnloadBundle(ResourceFolders::Enemy, true);
    files.Delete(folder.Path("saves/Extract"));
    EXPECT_EQ("", WolfsName());
}

TEST_F(Bundles, OnlyWhatIsMissingIsFetched) {
    const std::string archive = server.Files["AssetBundles.zip"], data = server.Files["Data"];
    const struct {
        const char* name;
        std::string archive, data;
        Asked asked;
    } cases[] = {
        {"cut off", archive.substr(0, 1000), data, {"AssetBundles.zip 1000"}},
        {"too long", archive + "x", data, {"AssetBundles.zip 0"}},
        {"outdated", archive, R"({"Version": 6})", {"Data 0", "AssetBundles.zip 0"}},
        {"of no known version", archive, "{", {"Data 0", "AssetBundles.zip 0"}},
        {"whole", archive, data, {}},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.name);
        folder.Write("saves/AssetBundles.zip", each.archive);
        folder.Write("saves/Data", each.data);
        // of an old version, and as large as the new one
        if (each.data != data) folder.Write("saves/Extract/enemy", std::string(sent.at("enemy").size(), 'o'));
        server.Asked.clear();
        EXPECT_TRUE(Download());
        EXPECT_EQ(each.asked, server.Asked);
        EXPECT_EQ(sent.at("enemy"), Extracted("enemy"));
    }
}

TEST_F(Bundles, AFailureIsToldOnceAndTheNextTryMakesItGood) {
    const Server good = server;
    std::string damaged = good.Files.at("AssetBundles.zip");
    damaged[damaged.find(blanks) + 200'000] = 'x';
    Texts few = sent;
    few.erase("Android");
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"a cut in the middle", [&] { server.CutAt = 2000; }},
        {"no length", [&] { server.Length = false; }},
        {"more than was told", [&] { server.Surplus = 10; }},
        {"a damaged archive", [&] { server.Files["AssetBundles.zip"] = damaged; }},
        {"no archive at all", [&] { server.Files["AssetBundles.zip"] = std::string(damaged.size(), '?'); }},
        {"an archive that lacks the manifest", [&] { server.Files["AssetBundles.zip"] = Zip(few); }},
    };
    for (const auto& [name, spoil] : cases) {
        SCOPED_TRACE(name);
        files.Delete(folder.Path("saves"));
        spoil();
        EXPECT_FALSE(Download());
        server.Files = good.Files;
        server.CutAt = good.CutAt, server.Length = true, server.Surplus = 0;
        server.Ranges = !server.Ranges;  // some servers always send all
        EXPECT_TRUE(Download());
        for (const char* bundle : {"enemy", "tools", "Android"}) EXPECT_EQ(sent.at(bundle), Extracted(bundle));
    }
}

TEST_F(Bundles, AServerThatSendsNothingIsGivenUp) {
    server.Hangs = true;
    web.WaitForAnswers(false);
    system->Download();
    double begun = 0;
    for (int frame = 0; frame < 10'000 && ends.empty(); ++frame) {
        Frame(0.05);
        usleep(500);
        if (!begun && system->Info().Total) begun = world.GetClock().Real();
    }
    EXPECT_EQ(std::vector{false}, ends);
    EXPECT_NEAR(7, world.GetClock().Real() - begun, 0.2);
}

TEST(ManifestSorter, PutsEachBundleBehindThoseItNeeds) {
    using Names = std::vector<std::string>;
    const struct {
        std::map<std::string, Names> dependencies;
        Names given, sorted;  // none: it throws
    } cases[] = {
        {{{"a", {"b"}}, {"b", {"c"}}}, {"x/a", "x/c", "x/b"}, {"x/c", "x/b", "x/a"}},
        {{{"a", {"b", "c"}}, {"b", {"c"}}}, {"x/d", "x/a", "x/b", "x/c"}, {"x/d", "x/c", "x/b", "x/a"}},
        {{{"a", {"b"}}, {"b", {"a"}}}, {"a", "b"}, {}},
        {{{"a", {"elsewhere"}}}, {"a", "b"}, {}},
    };
    for (const auto& [dependencies, given, sorted] : cases) {
        auto sort = [&] { return ManifestSorter().SortRecursively({dependencies}, given, BundlesManager::NameOf); };
        if (sorted.empty())
            EXPECT_ANY_THROW(sort());
        else
            EXPECT_EQ(sorted, sort());
    }
}

TEST(Helper, MovesAFolderAndNeverIntoItself) {
    const engine::TestFolder folder;
    engine::Files files(folder.Parts());
    folder.Write("saves/from/a", "new");
    folder.Write("saves/from/deep/b", "b");
    folder.Write("saves/to/a", "old");
    const std::string from = folder.Path("saves/from"), to = folder.Path("saves/to");
    for (const std::string& bad :
         {from, from + "/", from + "/deep", from + "/new/x", from + "/../from/deep", std::string()})
        EXPECT_FALSE(app::bundles::Helper::MoveDirectory(files, from, bad)) << bad;
    EXPECT_EQ((std::vector<std::string>{"a", "deep/b"}), files.ListBelow(from));
    EXPECT_TRUE(app::bundles::Helper::MoveDirectory(files, from + "/ ", to));
    EXPECT_FALSE(files.FolderExists(from));
    EXPECT_EQ("new", files.Read(to + "/a"));
    EXPECT_EQ("b", files.Read(to + "/deep/b"));
}

TEST_F(Bundles, WhatOthersUnpackIsNoDownload) {
    folder.Write("saves/others.zip", server.Files["AssetBundles.zip"]);
    container.Resolve<IArchiveExtractor>().ExtractAll(folder.Path("saves/others.zip"), folder.Path("saves/others"));
    for (int frame = 0; frame < 20; ++frame) Frame();
    EXPECT_EQ(sent.at("tools"), files.Read(folder.Path("saves/others/tools")));
    EXPECT_TRUE(ends.empty());
}
