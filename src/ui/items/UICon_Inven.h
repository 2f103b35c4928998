#pragma once

#include "ui/inventory/UICon_Inven.h"
