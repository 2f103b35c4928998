// The details of a row in the buff window.
#pragma once

#include "ui/framework/UICon.h"

class IBuff_Base;
class Image;
class ScrollView;
class Text;

// One part of the details: a title and a text. Its height follows the text.
class Buff_Explain : public Component {
public:
    void SetExplain(const std::string& Name, const std::string& Contents);

    Ref<Text> _Name, _Contents;

    Buff_Explain() : Component(Steps::None) {}
};

class BuffDetailUIContainer : public UICon {
public:
    void DetailOpen(const std::shared_ptr<IBuff_Base>& record); // closes automatically when that buff ends
    void DetailOpen(const std::string& strName, const std::string& strExplain);
    void ReOpen(); // shows the last buff again, after a text has stood there
    void Close() override;
    void SetTime_Interface(); // called again and again while it is open

    Ref<Text> Text_Name;
    Ref<Image> _Icon;
    Ref<Buff_Explain> _Effect, _Time;
    Ref<ScrollView> _Scroll;

private:
    void Show(const std::string& name);
    void ShowTime(const char* title); // title: a text key

    std::shared_ptr<IBuff_Base> shown; // the last buff
};
