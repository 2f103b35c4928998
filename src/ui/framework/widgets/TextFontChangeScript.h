// Give labels the other of the two fonts, when a button or an animation says so.
#pragma once

#include "engine/Component.h"
#include "engine/EnumMember.h"

enum class LabelFont { AsBefore, Plain, Heading };
EnumMembers MembersOf(LabelFont);

class TextFontChangeScript : public Component {
public:
    void FontChange(); // of its own label

    LabelFont _ChangeFont = LabelFont::AsBefore;
    bool _ChildChange = false; // also of those below it

    TextFontChangeScript() : Component(Steps::None) {}
};

class FontReplaceTool : public Component {
public:
    void ChangeFont(); // of its own label and of all below it

    LabelFont Replacefont = LabelFont::AsBefore;

    FontReplaceTool() : Component(Steps::None) {}
};
