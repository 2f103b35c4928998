#pragma once

bool IsMark(int item); // whether weapons are made of it, as of the marks of bosses
