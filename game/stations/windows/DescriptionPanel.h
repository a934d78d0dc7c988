#pragma once
// Blocks of a window that tell what a station, building or place is, or becomes with the next level.

#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace stations {

class DescriptionPanel final : public engine::Component {
public:
    FIELDS(_level, _icon, _descr)
    void Set(const std::string& level, const std::string& icon, const std::string& description);

private:
    engine::Ref<engine::Text> _level, _descr;
    engine::Ref<engine::Image> _icon;  // maybe none
};

class DescriptionPanel2 final : public engine::Component {
public:
    FIELDS(_icon, _name, _descr)
    void Set(const std::string& level, const std::string& icon, const std::string& name,
             const std::string& description);

private:
    engine::Ref<engine::Image> _icon;  // maybe none
    engine::Ref<engine::Text> _name, _descr;
};

// With a place for each of two kinds of icons.
class DescriptionPanel3 final : public engine::Component {
public:
    FIELDS(_icon1, _icon2, _name, _descr)
    void Set(const std::string& level, const std::string& icon, const std::string& name, const std::string& description,
             bool isFirstIcon);

private:
    engine::Ref<engine::Image> _icon1, _icon2;
    engine::Ref<engine::Text> _name, _descr;
};

}  // namespace stations
