/*
 * Starts the game: reads folders and a scene from the command line, makes sure there is a display,
 * then runs the program and turns an exception into a message and exit code 1.
 */
#include "engine/device/Device.h"
#include "engine/program/Program.h"

#include <cstdio>
#include <exception>
#include <string_view>

// raft [--content FOLDER] [--saves FOLDER] [--scene NAME]
int main(int count, char** arguments) {
    engine::ProgramOptions options;
    options.Outside.In = engine::PlayersFolders("raft");
    options.Outside.Display = true;
    // Arguments are read in pairs. A last name without a value is ignored, and an unknown name is
    // skipped together with its value.
    for (int i = 1; i + 1 < count; i += 2) {
        const std::string_view name = arguments[i];
        if (name == "--content") options.Outside.In.Content = arguments[i + 1];
        if (name == "--saves") options.Outside.In.Saves = arguments[i + 1];
        if (name == "--scene") options.Scene = arguments[i + 1];
    }
    if (!engine::HasDisplay()) {
        std::fputs("There is no display here: start the game on a desktop or through \"ssh -X\".\n", stderr);
        return 1;
    }
    try {
        return engine::Program(options).Run();
    } catch (const std::exception& error) {  // another run has the saves open, or the folder can't be written
        engine::ShowFailure(error.what());
        return 1;
    }
}
