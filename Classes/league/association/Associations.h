#pragma once

#include <string>
#include <vector>

// A league, as its table describes it. Its effects are texts.
struct Association {
    std::string id, name, description, icon;
    std::string normal, cool;
};

std::vector<Association> allAssociations();          // in the order of the table
Association readAssociation(const std::string& id);  // empty when there is none
std::string ownAssociationId();                      // the player's
