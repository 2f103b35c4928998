// One guardian large, at any number of stars that it can have.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_SuhoPreview : public UICon {
public:
    void OpenSuho(int i32SUhoId, int i32WantLevel);
    void ClickNext(int AddLevel);      // so many stars more or less
    bool bCheckLevel(int stars) const; // it can have so many

    List<Ref<SceneObject>> _ImageArr_Stars;
    Ref<Image> Image_SuhoBig;
    Ref<Text> _Text_Name, _Text_Effect;

private:
    int _i32SuhoId = 0, _i32CurStar = 0;
};
