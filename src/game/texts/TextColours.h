// The game's colours, and small changes of a text.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Text;
enum class enum_TextColor : int32_t;

class TextColours {
public:
    static std::string Get_enum_TextColor(enum_TextColor color); // "#F1C77E"
    static enum_TextColor Get_enum_TextColor_Rank(int Rank);     // of items and the like
    static Color GetColorByHexadecimal(const std::string& hexadecimalColor);
    static void SetTextColor(enum_TextColor textColor, const Ref<Text>& label);

    // --- A text with tags for its colour
    static std::string RichTextColor(const std::string& ColorHexCode, const std::string& text);
    static std::string RichTextColor(enum_TextColor color, const std::string& text);
    // Tables ask for colours by marks, such as "#" and "^" around a word. What somebody says and the chat have marks of
    // their own; a text of any other type stays as it is.
    static constexpr int Talk = 0, Chat = 1;
    static std::string StringFormat(const std::string& Origin, int Type);
    static std::string TypeSetting(int index); // the name of an item, with what it raises in its colour

    // --- Others
    static std::string Add_Increase_Tostring(const std::string& A);                   // with a percent sign
    static void SetTwoLineText(const std::string& inputText, const Ref<Text>& label); // broken where it is too wide

    // Beside the named ones: what stands out in a line, what doesn't count yet, and numbers that rise or fall.
    static constexpr const char *Bright = "#FFE872", *Dim = "#787878", *Risen = "#4CFC4E", *Fallen = "#FF0000";
};
