// The windows of training centres, for those who have news for them.
#pragma once

#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/growth/training/Control_Training_Auction.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/ManageCon_Use.h"
#include "ui/growth/training/UICon_Training_Enter.h"
#include "ui/growth/training/UICon_Training_List.h"
