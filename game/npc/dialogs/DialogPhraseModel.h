/*
 * Plain records of a dialog: a phrase holds its options by value, and an option points to the
 * phrase that follows it. These pointers own nothing, so the phrases must be kept elsewhere and
 * must not move while they are linked.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace npc {

enum class EOptionType;
// Declared ahead because options and phrases refer to each other.
struct DialogPhraseModel;

struct DialogOptionModel {
    std::string Uid;
    EOptionType Type{};
    std::string IconName, LocalizationKey;
    std::string StatisticsEvent;  // "Mara.MaraHello.Bye"
    std::string Quest;
    // Null unless a following phrase has been linked; copying an option copies the pointer, not
    // the phrase.
    const DialogPhraseModel* NextDialog = nullptr;
};

struct DialogPhraseModel {
    std::string Npc, Uid;
    int Priority = 0;
    std::int64_t AccessTick = 0;  // local time at which it became available
    std::vector<std::string> GetAccessKeys, RemoveAccessKeys, LocalizationKeys;
    std::vector<DialogOptionModel> Options;
    std::string IconName;
};

struct DialogRequirementModel {
    std::vector<std::string> Items;
    std::string Undone;
    const DialogPhraseModel* FallBackDialog = nullptr;
};

}  // namespace npc
