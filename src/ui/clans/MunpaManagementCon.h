// The page of the clan's window for those who lead it.
#pragma once

#include "ui/framework/UICon.h"

class StationCon;

class MunpaManagementCon : public UICon {
public:
    Ref<::StationCon> StationCon;
};
