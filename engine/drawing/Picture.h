// Pictures on the screen. Each look (picture, size, tint, grey) is made once and shared by every item that shows it.
// Moving, turning, scaling and fading an item costs nothing; another size is another look.
#pragma once
#include <QImage>
#include <QQuickItem>

struct PictureLook {
    QString address;
    QSize pixels; // empty: as large as the file
    QColor tint = Qt::white;
    bool grey = false;
};
QImage pictureOf(const PictureLook& look); // null and one log line: there is none

// A picture that is in no pack, like a downloaded one. From now on every item shows these bytes by this address.
void addPicture(const QString& address, const QByteArray& file);
void forgetPicture(const QString& address);
void forgetLooks(const QString& address = {}); // looks are made anew when shown again; no address: all

// A picture as a node of the scene graph, for updatePaintNode(), as sharp as the rectangle needs.
QSGNode* pictureNode(QSGNode* old, QQuickItem* item, const QRectF& rect, PictureLook look);

// A picture inside a painting, as sharp as the painter's scale allows.
void paintPicture(QPainter& painter, const QRectF& rect, PictureLook look);

// An image to keep. If a painter worked on it directly, Qt would keep the painter's tools with it, which take more room
// than most letters or buttons.
QImage paintedImage(QSize pixels, const std::function<void(QPainter&)>& paint);

// What an item draws by itself with QPainter, made once for each (key, size, screen scale) and shared. Call it from
// updatePaintNode(); the key holds everything that changes the drawing, an empty one says that it changes all the time.
// `spill` is room around the item, for shadows. `paint` works in canvas units, the item's upper left corner at 0, 0.
QSGNode* paintedNode(
    QSGNode* old, QQuickItem* item, const QString& key, QMarginsF spill, const std::function<void(QPainter&)>& paint);

class Picture : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString source READ source WRITE setSource NOTIFY changed)
    Q_PROPERTY(QColor tint READ tint WRITE setTint NOTIFY changed)
    Q_PROPERTY(bool grey READ isGrey WRITE setGrey NOTIFY changed)
public:
    explicit Picture(QQuickItem* parent = nullptr);
    QString source() const { return m_look.address; }
    void setSource(const QString& address);
    QColor tint() const { return m_look.tint; }
    void setTint(QColor tint);
    bool isGrey() const { return m_look.grey; }
    void setGrey(bool grey);

signals:
    void changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    PictureLook m_look;
};
