#pragma once

#include "core/data/QVJson.h"

// The row of a task of the city's task board, the last of several; missing when there is none with that id.
QVJson findTask(int id);
