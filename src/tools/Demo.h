// A scene that shows every widget of the interface toolkit and a field full of figures: `client --scene Demo`.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InfinitScroll;
class Joystick;
class RangeSlider;
class Slider;
class Text;

class DemoRow : public ListItem {
public:
    Ref<Text> Text_Name, Text_Price;
    Ref<Image> Image_Icon;
    void ClickListItem() override;
};

class DemoWindow : public UICon {
public:
    List<Ref<Text>> Text_Tab;
    Ref<InfinitScroll> InfinitScroll_Goods;
    Ref<Text> Text_Chosen, Text_Amount, Text_Typed;
    Ref<Slider> Slider_Amount;
    Ref<RangeSlider> Range_Price, Range_Grade; // the first lies, the second stands upright
    Ref<Text> Text_Range, Text_Grade;
    Ref<Image> Image_Gauge;
    Ref<Button> Button_Buy;
    Ref<SceneObject> Obj_Dialog;

    void ClickTab(int tab);
    void ChangeAmount(float amount);
    void ChangeText(const std::string& text);
    void ClickBuy();
    void ClickAnswer(bool yes);
    void Close() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

protected:
    void Started() override;

private:
    void ShowRanges();

    int tabShown = 0;
    int chosen = -1; // the chosen row of the goods; -1: none
};

// The button in the corner of the screen that opens the window, and the stick that steers a figure through the crowd.
class DemoScreen : public Component {
public:
    Ref<DemoWindow> Window;
    Ref<Joystick> Stick;
    void ClickOpen();
};

// The people and animals who walk about the demo's market.
class DemoCrowd : public Component {
protected:
    void Created() override;
    void Step() override;

private:
    struct Walker {
        Ref<SceneObject> Object;
        Vector3 Target;
    };
    List<Walker> walkers;
};
