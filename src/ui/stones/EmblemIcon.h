// Emblems as pictures: one emblem, or the four slots of an item.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/GrowthLimits.h"

class Image;
class Text;
class _TextData_Emblem;
struct ItemInfo_New;

using Limits::EmblemShapes, Limits::EmblemSlots;

class EmblemIcon : public Component {
public:
    void SetIconOff();
    void SetIcon(); // shows an empty icon
    void SetIcon(const _TextData_Emblem& emblemInfo, int count);
    void SetIcon(const ItemInfo_New& itemInfo, int slotIdx); // what that slot of the item holds
    void SetGrade(int grade);

    void ShowFreeSlot(int shape); // says which emblems fit into a free slot

    Ref<Image> Image_Emblem, Image_Bg, Image_BgEff;
    Ref<Text> Text_EmblemName, Text_EmblemOption, Text_Count;

    EmblemIcon() : Component(Steps::None) {}

private:
    struct Look;
    void Show(const Look& look);
};

class EmblemSlotIcon : public Component {
public:
    void SetIcon(const ItemInfo_New& itemInfo);
    void Test(); // paints the slots at random, to look at the colours

    List<Ref<Image>> Images_Slot;
    static const List<Color> Colors; // by shape, from art/EmblemAnimals.h

    EmblemSlotIcon() : Component(Steps::None) {}

private:
    void Paint(int slot, int shape); // shape: 0 for a closed slot
};
