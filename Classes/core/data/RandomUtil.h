#pragma once

struct RandomData {
    int id = 0;    // what is drawn
    int rate = 0;  // its weight
    int low = 0;   // its share of the draw: from low to below high
    int high = 0;
};

// A weighted draw: add the entries, then generate.
struct RandomUtil {
    static void addRandomData(const RandomData& data);
    static int generate();  // the id of one entry, or 0; forgets the entries
    static void clear();
};
