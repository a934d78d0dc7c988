/*
 * Turns layer names into bits with one table, read from content/layers.json at the first question
 * and shared from then on. The table keeps a name and a mask for each of 32 numbers; a layer meets
 * all others unless a pair in Apart parts them.
 */
#include "engine/physics/Layers.h"

#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/storage/Files.h"

#include <array>
#include <vector>

namespace engine {
namespace {

struct Table {
    std::vector<std::string> Layers;
    std::vector<std::vector<std::string>> Apart;
    FIELDS(Layers, Apart)

    std::array<std::uint32_t, 32> met;

    Table() {
        met.fill(~0u);
        if (!FromJson(ReadFile(ContentOfProgram() + "/layers.json").value_or(""), *this))
            LogError("content/layers.json can't be read: there is only the layer Default");
        // Number looks through 32 entries, so the list must have that length before the pairs are
        // read. Places without a name stay empty and can't be found.
        Layers.resize(32);
        Layers[0] = "Default";
        for (const auto& pair : Apart) {
            if (pair.size() != 2 || Number(pair[0]) < 0 || Number(pair[1]) < 0) {
                LogError("content/layers.json keeps something apart that isn't a pair of layers");
                continue;
            }
            // Both sides lose the other's bit, so the answer is the same whichever is asked: for
            // layers 3 and 5, met[3] loses bit 5 and met[5] loses bit 3.
            met[Number(pair[0])] &= ~(1u << Number(pair[1]));
            met[Number(pair[1])] &= ~(1u << Number(pair[0]));
        }
    }
    int Number(std::string_view name) const {
        for (int i = 0; i < 32; ++i)
            if (!name.empty() && Layers[i] == name) return i;
        return -1;
    }
};

const Table& TheLayers() {  // never changes while the program runs
    static const Table table;
    return table;
}

}  // namespace

Layers::Layers(std::initializer_list<std::string_view> names) {
    for (std::string_view name : names) {
        const int number = Number(name);
        if (number >= 0)
            _bits |= 1u << number;
        else
            LogWarning("there is no layer " + std::string(name));
    }
}

int Layers::Number(std::string_view name) { return TheLayers().Number(name); }

const std::string& Layers::Name(int layer) {
    static const std::string none;
    return layer >= 0 && layer < 32 ? TheLayers().Layers[layer] : none;
}

// The mask keeps the index within the table: 32 asks for layer 0.
Layers Layers::MetBy(int layer) { return Layers(TheLayers().met[layer & 31]); }

}  // namespace engine
