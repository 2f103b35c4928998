// Shows one guardian in large, with any number of stars that it can have.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_SuhoPreview : public UICon {
public:
    void OpenSuho(int i32SUhoId, int i32WantLevel); // i32WantLevel: the number of stars
    void ClickNext(int AddLevel);                   // AddLevel: how many stars more; negative: fewer
    bool bCheckLevel(int stars) const;              // whether the guardian can have so many stars

    List<Ref<SceneObject>> _ImageArr_Stars;
    Ref<Image> Image_SuhoBig;
    Ref<Text> _Text_Name, _Text_Effect;

private:
    int _i32SuhoId = 0, _i32CurStar = 0;
};
