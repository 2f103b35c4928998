// Shows the details of a zodiac stone. If another stone is equipped in its slot, both are shown side by side.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;
class ZodiacStoneIcon;
class _TextData_ZodiacStoneInfo;

class ZodiacSettingCon : public Component {
public:
    using Stone = _TextData_ZodiacStoneInfo;

    // Shows the stone. equipped: the one in its slot, which may be the same; null: the slot is empty.
    void SetStat(const Stone& data, const Stone* equipped);
    void ClickSet(); // equips the stone, or takes it off

    Ref<ZodiacStoneIcon> _PrevIcon, _ChangeIcon;
    Ref<SceneObject> Obj_Arrow, ChangeCon;
    Ref<Image> Image_Button;
    Ref<Text> Text_Button, Text_PrevName, Text_PrevStat, Text_ChangeName, Text_ChangeStat;

    ZodiacSettingCon() : Component(Steps::None) {}

private:
    struct Parts {
        Ref<ZodiacStoneIcon> Icon;
        Ref<Text> Name, Stat;
    };
    // before: the stone with which it is compared; null: none.
    static void ShowStone(const Parts& parts, const Stone& data, const Stone* before);
    static std::string GetZodiacStat(const Stone& data, const Stone* before);
    void ShowButton(const Stone& data);

    int currentData = 0; // the stone
};
