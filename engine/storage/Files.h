#pragma once
#include "engine/core/Life.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Where the program may read and write; a test gives folders of its own.
struct Folders {
    std::string Content;   // shipped, read only
    std::string Saves;     // the key-value store and other lasting data
    std::string Pictures;  // photos that the player keeps
    std::string Cache;     // may be emptied at any time
};

std::string ContentOfProgram();                   // the folder "content" beside the program, or the nearest above it
Folders PlayersFolders(const std::string& game);  // where this system keeps a program's files, and the content above

// A whole file; none if it can't be read, or is a folder.
std::optional<std::string> ReadFile(const std::string& path);

// The file system. Nothing here throws: what fails answers none, false or -1 and leaves a log line.
class Files : public Trackable {
public:
    explicit Files(Folders folders);

    const std::string& Content() const { return _folders.Content; }
    const std::string& Saves() const { return _folders.Saves; }
    const std::string& Pictures() const { return _folders.Pictures; }
    const std::string& Cache() const { return _folders.Cache; }
    bool Owns(const std::string& path) const;  // inside one of these four, wherever links and ".." lead

    std::optional<std::string> Read(const std::string& path) const { return ReadFile(path); }
    // Writes a file beside the old one, then renames it: there is the old one or the new one, never half of it.
    bool Write(const std::string& path, std::string_view bytes);
    bool Append(const std::string& path, std::string_view bytes);

    bool Exists(const std::string& path) const;  // as a file
    bool FolderExists(const std::string& path) const;
    std::int64_t Size(const std::string& path) const;                     // -1 without such a file
    std::vector<std::string> List(const std::string& folder) const;       // names of files and folders, sorted
    std::vector<std::string> ListBelow(const std::string& folder) const;  // files of all depths, as paths from there
    bool MakeFolder(const std::string& path);

    // A file, or a folder with all that is in it.
    bool Copy(const std::string& from, const std::string& to);
    bool Move(const std::string& from, const std::string& to);
    bool Delete(const std::string& path);  // true also when there was nothing

    std::int64_t FreeMegabytes() const;  // where saves lie; -1 when it can't be told

    void Abandon() { _abandoned = true; }  // as if the process had been killed: nothing is written any more

    static std::string Join(std::string_view folder, std::string_view name);

private:
    bool Writable(const std::string& path) const;
    Folders _folders;
    bool _abandoned = false;
};

}  // namespace engine
