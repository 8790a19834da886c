#include "engine/Catalogue.h"
#include "engine/Loop.h"
#include "engine/Node.h"
#include "engine/Stage.h"
#include <QGuiApplication>
#include <QTimer>

int main(int count, char** arguments)
{
    qputenv("QSG_RENDER_LOOP", "basic");
    QGuiApplication program(count, arguments);
    loop().driver.install();
    TypeRegistration::runAll();
    stage().window.show();
    return program.exec();
}
