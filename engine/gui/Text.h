#pragma once
#include "engine/gui/Graphic.h"

namespace engine {

// Words in the element's rectangle, in any script. Tags: <color=#c86432>, <color=red>, <b>, <link=id>, each up to its
// end
// </color>, or to the text's end. Characters are counted as players do: by Unicode code point, without tags.
class Text final : public Graphic {
public:
    const std::string& GetText() const { return _text; }
    void SetText(std::string text);
    float FontSize() const { return _fontSize; }
    void SetFontSize(float units);
    float LeastSize() const { return _leastSize; }  // shrinks down to this to fit its rectangle; 0: never
    void SetLeastSize(float units);
    MEMBER_ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)
    Align Alignment() const { return _alignment; }
    void SetAlignment(Align alignment);
    bool Wraps() const { return _wraps; }
    void SetWraps(bool wraps);
    float LineSpacing() const { return _lineSpacing; }  // times the font's own
    void SetLineSpacing(float factor);
    int ShownCharacters() const { return _shown; }  // the rest keeps its room; -1: all
    void SetShownCharacters(int count);

    // Valid right after the text is set.
    float PreferredWidth() const;   // on one line, but for its own line breaks
    float PreferredHeight() const;  // at the rectangle's width
    Vector2 DrawnSize() const;
    float LineHeight() const;
    int CharacterCount() const;
    Vector2 CharacterPosition(int index) const;  // its upper left corner, in the element's space
    std::string LinkAt(Vector2 pixel) const;     // a link's id; empty beside them

    void Describe(Fields& fields);

private:
    std::string _text;
    float _fontSize = 28, _leastSize = 0, _lineSpacing = 1;
    Align _alignment = Align::Center;
    bool _wraps = true;
    int _shown = -1;
};

// Around and below the text or image on their object; several may stand on one, each with its own switch.
class Outline final : public Component {
public:
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color);
    float Width() const { return _width; }
    void SetWidth(float units);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    void OnDisable() override;
    engine::Color _color = Color::Black();
    float _width = 2;
};
class Shadow final : public Component {
public:
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color);
    Vector2 Offset() const { return _offset; }
    void SetOffset(Vector2 units);
    void Describe(Fields& fields);

private:
    void OnEnable() override;
    void OnDisable() override;
    engine::Color _color{0, 0, 0, 0.5f};
    Vector2 _offset{0, -2};
};

}  // namespace engine
