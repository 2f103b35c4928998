// How many of each tablet the player has ever collected. Each step of a collection gives him stats for good.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class InfinitScroll;
class Slider;
class Text;
class UIMultiScrollRectClass;
class _TextData_MapaeCollectionInfo;

class ListItem_MapaeCollection : public ListItem {
public:
    // count: how many of this tablet were collected.
    void SetCollectionInfo(const _TextData_MapaeCollectionInfo& data, int count);

    Ref<Image> Image_Icon, Image_Rank, Image_RankEff;
    Ref<SceneObject> Obj_Complete, Obj_NotOwned;
    Ref<Text> Text_Name, Text_Progress;
    Ref<Slider> Slider_Progress;
    // The first diamond is for having the tablet at all, the others are for the steps.
    List<Ref<Image>> List_DiamondsImage;
    List<Ref<Text>> List_ConditionsText, List_EffectsText;
    Ref<UIMultiScrollRectClass> ScrollView_Effects;

private:
    void ShowStep(const _TextData_MapaeCollectionInfo& data, int step, const Color& color);
    void ShowProgress(int count, int last);
};

class MapaeCollectionCon : public Component {
public:
    void Open();
    void AddGradeList(std::optional<int> rank); // lists the tablets of one rank; without a rank all
    void SetEachCollectionList(const Ref<ListItem_MapaeCollection>& listItem, int index);

    // --- What all collections give together
    void SetAllEffect();                       // adds it up anew, and shows it
    void CollectEffects(int index, int count); // adds the steps that `count` copies of this tablet have reached
    void SetText();

    Dictionary<int, int> dic_AllEff; // the sum of each stat
    List<int> list_collection;       // the tablets in the list
    Ref<Text> Text_AllEffect, Text_AllEffectValue;
    Ref<InfinitScroll> infiniteScroll_Collect;

    MapaeCollectionCon() : Component(Steps::None) {}
};
