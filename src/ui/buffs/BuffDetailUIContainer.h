// What a row of the buff window does, in full.
#pragma once

#include "ui/framework/UICon.h"

class IBuff_Base;
class Image;
class ScrollView;
class Text;

// A part of it: a title, and what there is to say. It is as high as its text.
class Buff_Explain : public Component {
public:
    void SetExplain(const std::string& Name, const std::string& Contents);

    Ref<Text> _Name, _Contents;

    Buff_Explain() : Component(Steps::None) {}
};

class BuffDetailUIContainer : public UICon {
public:
    void DetailOpen(const std::shared_ptr<IBuff_Base>& record); // it closes by itself when that ends
    void DetailOpen(const std::string& strName, const std::string& strExplain);
    void Close() override;
    void SetTime_Interface(); // while it is open

    Ref<Text> Text_Name;
    Ref<Image> _Icon;
    Ref<Buff_Explain> _Effect, _Time;
    Ref<ScrollView> _Scroll;

private:
    void Show(const std::string& name);

    std::shared_ptr<IBuff_Base> shown;
};
