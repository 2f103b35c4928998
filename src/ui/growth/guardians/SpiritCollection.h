// Collections of guardians and of transforms, which give stats to who holds all of one.
#pragma once

#include "ui/framework/UICon.h"

class SpiritCollection : public UICon {
public:
    void OpenSound() override {}
    virtual void SetList(); // those of the grade that the window shows
};

class Control_SuhoSujib : public SpiritCollection {};
class Control_TransformSujib : public SpiritCollection {};
