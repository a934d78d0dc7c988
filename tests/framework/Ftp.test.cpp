#include "game/framework/dormant/Ftp.h"

#include "engine/storage/Files.h"
#include "engine/time/Clock.h"
#include "engine/web/Web.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

TEST(Ftp, KeepsThePasswordOutOfTheAddress) {
    engine::TestFolder folder;
    engine::Files files{folder.Parts()};
    engine::Clock clock;
    engine::Web web(clock, files);
    std::string kept;
    web.Serve("ftp://files.test/notes/", [&](const engine::WebRequest& request) -> engine::WebAnswer {
        EXPECT_EQ("secret", request.Password);
        EXPECT_EQ(std::string::npos, request.Url.find("secret"));
        if (request.Kind == engine::WebRequest::Method::Put) kept = request.Upload;
        if (request.Url.ends_with("gone")) return {engine::WebAnswer::End::ProtocolError, 550, "no such file"};
        return {engine::WebAnswer::End::Answered, 226, "", kept};
    });
    const framework::Ftp ftp(web, {.Server = "files.test", .User = "smith", .Password = "secret"});
    const auto frame = [&] { clock.Advance(0.1), web.BeginFrame(); };
    bool isDone = false;
    ftp.Upload("notes/one", "hello", {&web, [&](bool done) { isDone = done; }});
    frame();
    EXPECT_TRUE(isDone);
    for (const auto& [path, text] : {std::pair("notes/one", "hello"), {"notes/gone", ""}}) {
        std::string found = "?";
        ftp.Download(path, {&web, [&](const std::string& body) { found = body; }});
        frame();
        EXPECT_EQ(text, found);
    }
}
