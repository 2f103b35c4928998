#pragma once

#include "ui/inventory/UICon_Confirm_ItemQtx.h"
