/*
 * Checks what a store on disk keeps through ordinary use, sudden ends, damage, a full disk and a
 * second opener. A change shows in memory at once; Save marks the state so far, EndFrame commits
 * what was marked, and WriteAll or a regular end keeps unmarked changes as well. The tests share a
 * fixture that closes and reopens one path, so what a reopened store returns is what had reached
 * the file.
 */
#include "engine/storage/KeyValueStore.h"

#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <fstream>
#include <optional>

using namespace engine;

namespace {

struct StoreTest : testing::Test {
    TestFolder folder;
    std::string file = folder.Path("saves/store");
    std::optional<KeyValueStore> store{std::in_place, file};

    // Plays a sudden end. Abandon has to come first, because destroying the store the regular way
    // would keep unmarked changes too. The emplace then destroys the old store before it opens the
    // path again, which matters as a file admits one store at a time.
    void Kill() {
        store->Abandon();
        store.emplace(file);
    }
};

}  // namespace

TEST_F(StoreTest, ChangesShowAtOnceAndLastOnceMarked) {
    store->Set("hero", "Ann");
    store->Set("empty", "");
    EXPECT_EQ("Ann", store->Get("hero"));
    EXPECT_TRUE(store->Has("empty"));
    EXPECT_EQ("none", store->Get("absent", "none"));
    EXPECT_EQ("", store->Get("empty", "none"));
    store->Save();
    store->Set("hero", "Bob");  // after the mark: not yet to be kept
    store->EndFrame();
    Kill();
    EXPECT_EQ("Ann", store->Get("hero"));
    EXPECT_TRUE(store->Has("empty"));

    store->Delete("empty");
    store->Set("late", std::string("\0\xd0\xb6'", 4));
    store->WriteAll();  // folding keeps what nobody marked
    Kill();
    EXPECT_FALSE(store->Has("empty"));
    EXPECT_EQ(std::string("\0\xd0\xb6'", 4), store->Get("late"));
    store->Set("last", "1");
    store.reset();  // so does the end
    store.emplace(file);
    EXPECT_EQ("1", store->Get("last"));
}

TEST_F(StoreTest, AClearAndWhatFollowsLandTogether) {
    store->Set("old", "1");
    store->Set("kept", "1");
    store->WriteAll();
    store->Clear();
    store->Set("kept", "1");
    EXPECT_FALSE(store->Has("old"));
    store->EndFrame();  // without a mark nothing of it is on the disk
    Kill();
    EXPECT_TRUE(store->Has("old"));
    store->Clear();
    store->Set("kept", "1");
    store->Save();
    store->Set("kept", "2");
    store->Save();
    store->EndFrame();
    Kill();
    EXPECT_FALSE(store->Has("old"));
    EXPECT_EQ("2", store->Get("kept"));
}

TEST_F(StoreTest, WhatCantBeReadIsKeptUnderASpareKey) {
    EXPECT_EQ("", store->SetAside("save"));
    store->Set("save", "{bad");
    const std::string first = store->SetAside("save");
    store->Set("save", "{worse");
    const std::string second = store->SetAside("save");
    EXPECT_FALSE(store->Has("save"));
    EXPECT_EQ("{bad", store->Get(first));
    EXPECT_EQ("{worse", store->Get(second));
}

TEST_F(StoreTest, ADamagedFileIsSetAside) {
    store->Set("big", std::string(100'000, 'x'));
    store.reset();
    const auto whole = std::filesystem::file_size(file);
    // Closes the store first so that its content is in the file, then overwrites bytes in place;
    // opening with in and out together doesn't truncate. The next store has to start without the
    // old value and still keep a new one over another reopening.
    auto damage = [&](std::streamoff at, int bytes = 5000) {
        store.reset();
        std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(at) << std::string(bytes, '?');
        store.emplace(file);
        EXPECT_FALSE(store->Has("big"));
        store->Set("new", "1");
        store.reset();
        store.emplace(file);
        EXPECT_EQ("1", store->Get("new"));
    };
    damage(0);
    EXPECT_EQ(whole, std::filesystem::file_size(file + ".damaged1"));
    store->Set("big", std::string(100'000, 'x'));
    damage(4096);
    EXPECT_TRUE(std::filesystem::exists(file + ".damaged2"));
    damage(47, 1);  // the number of a format that nobody knows
    EXPECT_TRUE(std::filesystem::exists(file + ".damaged3"));
}

TEST_F(StoreTest, ALaterStartMayGoOnWithTheLastGoodSave) {
    // The copy is made beside the running store, so this polls for it, 500 times 10 ms or about
    // five seconds at most.
    const auto copied = [&] {
        for (int i = 0; i < 500 && !std::filesystem::exists(file + ".copy"); ++i) usleep(10'000);
        return std::filesystem::exists(file + ".copy");
    };
    EXPECT_FALSE(store->TakeCopy()) << "there is none yet";
    store->Set("big", std::string(3'000'000, 'x'));
    store->Set("day", "1");
    store->WriteAll();
    store->KeepCopy();
    store->Set("day", "2");  // commits go on beside it
    store->WriteAll();
    ASSERT_TRUE(copied());
    Kill();
    EXPECT_EQ(0, store->TakenFrom);
    store->Set("day", "3");
    store->WriteAll();

    EXPECT_TRUE(store->TakeCopy());
    // The copy may hold day 1 or 2, as a commit ran beside it, but 3 was written after it existed.
    EXPECT_NE("3", store->Get("day"));
    EXPECT_EQ(3'000'000u, store->Get("big").size());
    EXPECT_GT(store->TakenFrom, 0);
    store->Set("day", "4");
    store.reset();
    EXPECT_TRUE(std::filesystem::exists(file + ".damaged1"));
    std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(0) << std::string(5000, '?');
    store.emplace(file);
    EXPECT_NE("", store->Get("day")) << "the copy takes a damaged file's place by itself";
    EXPECT_GT(store->TakenFrom, 0);

    store.reset();
    std::ofstream(file + ".copy") << "damaged, too";
    store.emplace(file);
    EXPECT_FALSE(store->TakeCopy());
    EXPECT_NE("", store->Get("day"));
}

TEST_F(StoreTest, AFullDiskIsToldOnceAndTheNextSaveHoldsAll) {
    store->WriteAll();
    struct : Trackable {
        std::vector<bool> Told;
    } player;
    store->Refusing.Listen(&player, [&](bool refuses) { player.Told.push_back(refuses); });
    const auto save = [&](const char* value) {
        store->Set("hero", value);
        store->Set(value, std::string(100'000, 'x'));
        store->Save();
        store->EndFrame(), store->EndFrame();
    };
    // With the soft limit at 4096 bytes a longer file can't be written, which plays the full disk.
    // Passing it would also raise SIGXFSZ and end the process, hence the signal is ignored first.
    // The hard limit stays infinite so that the soft one can be raised again.
    const rlimit free{RLIM_INFINITY, RLIM_INFINITY}, full{4096, RLIM_INFINITY};
    signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    for (const char* value : {"Ann", "Bob", "Cid"}) save(value);
    setrlimit(RLIMIT_FSIZE, &free);
    EXPECT_EQ(std::vector{true}, player.Told);
    save("Dan");
    EXPECT_EQ((std::vector{true, false}), player.Told);
    Kill();
    EXPECT_EQ("Dan", store->Get("hero"));
    // Ann was set while writes were refused, so the first save that succeeds must carry the
    // refused changes along.
    EXPECT_TRUE(store->Has("Ann"));
}

TEST_F(StoreTest, OneProgramAtATime) { EXPECT_THROW(KeyValueStore second(file), std::runtime_error); }

// A program writes two texts that belong together in each frame, and is killed at any moment.
TEST_F(StoreTest, AKillLosesNothingMarkedAFrameEarlier) {
    store.reset();
    struct Seen {
        // Lies in memory shared with the child, so the counts outlive its kill. The first is
        // raised before Save and the second after EndFrame, which makes them an upper and a lower
        // bound for the frame found on the disk.
        std::atomic<int> marked, ended;
    };
    auto* seen =
        static_cast<Seen*>(mmap(nullptr, sizeof(Seen), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    ASSERT_NE(MAP_FAILED, static_cast<void*>(seen));
    int kills = 0, frames = 0, kept = 0, torn = 0, lost = 0, invented = 0;
    for (; kills < 300; ++kills) {
        const int start = seen->marked = seen->ended = kept;
        const pid_t child = fork();
        if (child == 0) {
            KeyValueStore mine(file);
            for (int frame = start + 1;; ++frame) {
                if (frame % 7 == 0) mine.Clear();
                mine.Set("a", std::to_string(frame));
                // The length follows from the frame, 123 giving 23 times 1000 bytes, so the reader
                // can tell when this text is from another frame than its neighbours.
                mine.Set("big", std::string(frame % 50 * 1000, 'x'));
                mine.Set("b", std::to_string(frame));
                seen->marked = frame;
                mine.Save();
                mine.Set("b", "never marked");
                mine.EndFrame();
                seen->ended = frame;
            }
        }
        while (seen->ended <= start + kills % 20) usleep(20);
        // A further 0 to 499 microseconds spread the kills over the work of a frame; kill 14 waits
        // 518 % 500 = 18.
        usleep(kills * 37 % 500);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        const int marked = seen->marked, ended = seen->ended;
        KeyValueStore after(file);
        const int found = std::atoi(after.Get("a").c_str());
        torn +=
            after.Get("a") != after.Get("b") || after.Get("big").size() != static_cast<std::size_t>(found % 50 * 1000);
        // With 12 frames ended, finding 11 is enough while 10 counts as lost. Nor may the number
        // fall below what the previous round had found.
        lost += found < std::max(ended - 1, kept);  // the frame after it had ended too
        kept = found;
        invented += found > marked;
        frames += marked - start;
    }
    munmap(seen, sizeof(Seen));
    EXPECT_EQ(0, torn);
    EXPECT_EQ(0, lost);
    EXPECT_EQ(0, invented);
    EXPECT_GT(frames, 2 * kills);
}
