// A small window that lists what a step of a soul fire gives. It has no kind of its own: whoever shows it makes it from
// its template.
#pragma once

#include "ui/framework/UICon.h"

class Animation;
class Text;

class UICon_SoulFireResult : public UICon {
public:
    using UICon::Open;
    void Open(int SoulFireGroupIndex, int Step); // both count from 1
    void Close() override;                       // does nothing while the window is still opening

    Ref<Animation> _Animation;
    Ref<Text> _ContentsText;
};
