#pragma once
// Where recipes lie, and where what was made from them is kept: under a hash of all texts that went into it, so a
// changed text is simply made anew.

#include <cstdint>
#include <fstream>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine::workshop {

// The program's folders; set once, before anything is made. Without a cache nothing is kept.
void Use(std::string content, std::string cache);

// content/FOLDER/NAME.json; none when there is no such file. Names never lead out of the folder.
std::optional<std::string> Read(std::string_view folder, std::string_view name);
std::string Path(std::string_view folder, std::string_view name);
// Names of all texts in a folder, sorted: List("shapes", "Tools") has "Tools/BigAxe".
std::vector<std::string> List(std::string_view kind, std::string_view folder);

std::uint64_t Hash(std::string_view text, std::uint64_t before = 14695981039346656037ull);
std::optional<std::string> Kept(std::string_view kind, std::uint64_t hash);
std::ifstream OpenKept(std::string_view kind, std::uint64_t hash);  // to be read bit by bit; closed: there is none
bool IsKept(std::string_view kind, std::uint64_t hash);
void Keep(std::string_view kind, std::uint64_t hash, std::string_view bytes);

// Runs on another thread; the same few serve all. What they use must outlive them: no statics that are destroyed.
void Later(std::function<void()> work);
// The same, while nobody waits for anything: what is made and kept before it is wanted.
void InSpareTime(std::function<void()> work);
// The program ends: long work breaks off, and nothing that it made is kept.
bool Ending();

}  // namespace engine::workshop
