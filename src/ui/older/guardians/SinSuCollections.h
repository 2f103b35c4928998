// Collections of divine beasts in the older window: all of a grade with what they give, and those of one beast.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ScrollView;
class SuhoIcon;
class Text;
struct SpiritSet;
enum class SinSuClass : int32_t;

// A beast of a collection.
class SinSuSuJibCon : public Component {
public:
    void ClickSinSu(); // tells its name

    Ref<SuhoIcon> SinSuIcon;
    Ref<SceneObject> Image_InActive;

    SinSuSuJibCon() : Component(Steps::None) {}
};

class ListItem_SinSuSuJib : public Component {
public:
    bool SetListItem(const SpiritSet& info); // whether it is complete

    Ref<SceneObject> Image_Complete, Image_Badge;
    Ref<Text> Text_Name;
    List<Ref<::SinSuSuJibCon>> SinSuSuJibCon;

    ListItem_SinSuSuJib() : Component(Steps::None) {}
};

class SinSuSuJibContainer : public Component {
public:
    void Open(SinSuClass sinSuClass);

    List<Ref<::ListItem_SinSuSuJib>> ListItem_SinSuSuJib;
    Ref<ScrollView> ScrollRect_SinSuSuJib;
    Ref<Text> Text_SuJibEff, Text_Achive;
    Ref<Image> Image_AchiveBar;
    Dictionary<int, int> dic_SuJibEff; // what all that are complete give, by stat

    SinSuSuJibContainer() : Component(Steps::None) {}

private:
    void SetSinSuSuJibEff();
};

class OwnSinSuSuJibCon : public Component {
public:
    void Open(int id);
    void Close() { Object().SetActive(false); }

    Ref<Text> Text_Title;
    List<Ref<::ListItem_SinSuSuJib>> ListItem_SinSuSuJib;
    Ref<ScrollView> ScrollRect_OwnSinSuSuJib;

    OwnSinSuSuJibCon() : Component(Steps::None) {}
};
