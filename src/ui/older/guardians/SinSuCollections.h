// Collections ("SuJib") of guardians ("SinSu", divine beasts) in the older window. One panel shows all collections of a
// grade and what they give, the other one those that a certain guardian belongs to.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ScrollView;
class SuhoIcon;
class Text;
struct SpiritSet;
enum class SinSuClass : int32_t;

// A guardian of a collection.
class SinSuSuJibCon : public Component {
public:
    void ClickSinSu(); // tells the guardian's name

    Ref<SuhoIcon> SinSuIcon;
    Ref<SceneObject> Image_InActive; // lies over guardians that the player doesn't have

    SinSuSuJibCon() : Component(Steps::None) {}
};

// A collection.
class ListItem_SinSuSuJib : public Component {
public:
    bool SetListItem(const SpiritSet& info); // true: the collection is complete

    Ref<SceneObject> Image_Complete, Image_Badge;
    Ref<Text> Text_Name;
    List<Ref<::SinSuSuJibCon>> SinSuSuJibCon;

    ListItem_SinSuSuJib() : Component(Steps::None) {}
};

// All collections of a grade.
class SinSuSuJibContainer : public Component {
public:
    void Open(SinSuClass sinSuClass);

    List<Ref<::ListItem_SinSuSuJib>> ListItem_SinSuSuJib;
    Ref<ScrollView> ScrollRect_SinSuSuJib;
    Ref<Text> Text_SuJibEff, Text_Achive;
    Ref<Image> Image_AchiveBar;
    Dictionary<int, int> dic_SuJibEff; // by stat, what all complete collections give together

    SinSuSuJibContainer() : Component(Steps::None) {}

private:
    void SetSinSuSuJibEff();
};

// The collections that one guardian belongs to.
class OwnSinSuSuJibCon : public Component {
public:
    void Open(int id); // id: the guardian
    void Close() { Object().SetActive(false); }

    Ref<Text> Text_Title;
    List<Ref<::ListItem_SinSuSuJib>> ListItem_SinSuSuJib;
    Ref<ScrollView> ScrollRect_OwnSinSuSuJib;

    OwnSinSuSuJibCon() : Component(Steps::None) {}
};
